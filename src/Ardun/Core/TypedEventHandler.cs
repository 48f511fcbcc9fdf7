/*
 * Delegates for events with a typed sender, with or without data.
 */
namespace Ardun;

public delegate void TypedEventHandler<in TSender>(TSender sender);

public delegate void TypedEventHandler<in TSender, in TData>(TSender sender, TData data);
