// One engine host at a time owns the process-wide clocks and lists.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
