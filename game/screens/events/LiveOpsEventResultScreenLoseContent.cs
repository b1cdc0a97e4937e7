using Engine;

namespace Tiles;

/// <summary>What a lost game costs in an event, in one line.</summary>
public sealed class LiveOpsEventResultScreenLoseContent : Component
{
    public static readonly Template<LiveOpsEventResultScreenLoseContent> Template = new(Build);

    /// <summary>Out of the bundle of a theme.</summary>
    public LiveOpsEventLook? Theme { get; init; }

    public static SceneObject Build(LiveOpsEventResultScreenLoseContent content) => new("Lost")
    {
        Box = { Size = new(820, 60) },
        Components = [content, new Row { SizesChildren = true, Gap = new(12, 0) }],
    };

    /// <param name="isFinal">Nobody can go on any more.</param>
    public void Fill(LiveOpsEventFacade facade, bool isFinal)
    {
        var text = Texts.Heading(36);
        text.Text = facade.Kind.Text(isFinal ? "lost" : "at_stake").Replace("{[Param0]}", AnalyticsText.Of(facade.AtStake));
        Object.Add(Pieces.Sign((Theme ?? facade.Kind.Look).Icon, 58));
        Object.Add(Texts.Place(text, null, Anchors.Fill, default));
    }
}
