using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Hideables.Messages;

/// <summary>Lets the hideables with this id follow the zoom or stay as they are; with a refresh, from now on.</summary>
public readonly record struct MessageToggleHideables(Id Id, bool Enabled, bool Refresh) : IMessage;
