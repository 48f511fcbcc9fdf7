using System;

namespace Ardun.Net.Http;

/// <summary>A request that got no usable answer.</summary>
public class WebException(string message) : Exception(message);
