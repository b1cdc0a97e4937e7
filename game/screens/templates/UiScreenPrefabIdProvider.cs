namespace Tiles;

/// <summary>The theme that the next screen is wanted in. Set it right before the push.</summary>
public sealed class UiScreenPrefabIdProvider
{
    public const char IdSeparator = '-';

    public string Id { get; set; } = "";

    public string AssetBundleId { get; set; } = "";

    /// <summary>The look of this event, if it has one of its own.</summary>
    public void Choose(LiveOpsEventModel? timedEvent) =>
        (Id, AssetBundleId) = timedEvent?.AssetBundleId is { } bundle ? (timedEvent.EventType, bundle) : ("", "");

    public string ComposedId => string.IsNullOrWhiteSpace(AssetBundleId) ? Id : $"{Id}{IdSeparator}{AssetBundleId}";
}
