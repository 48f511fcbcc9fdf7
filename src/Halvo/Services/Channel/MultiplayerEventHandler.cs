/*
 * Shapes callbacks for typed messages; contravariance lets a handler of a base message serve
 * derived ones.
 */
using Halvo.Models.Formatters;

namespace Halvo.Models;

public delegate void MultiplayerEventHandler<in T>(T message) where T : MsgPackProtocolObject;
