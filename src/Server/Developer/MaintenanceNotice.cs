/*
 * Holds the text and period of a maintenance; World.Maintenance is null when there is none.
 */
using System;

namespace Halvo.Server;

sealed record MaintenanceNotice(string Message, DateTime StartAt, DateTime EndAt);
