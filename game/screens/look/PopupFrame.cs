using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The sheet of a popup that lies on a stack of screens.</summary>
public sealed class PopupFrame : PopupSheet
{
    /// <summary>How far the crown reaches down behind the paper.</summary>
    const float CrownHidden = 30;

    const float SwapSeconds = 0.16f;

    /// <summary>Not that of the animator, since a popup can be covered while it is still appearing.</summary>
    readonly UiGroup coveredFade = new();

    UIScreenWithoutIntent screen = null!;
    bool isCovered;

    public required Backdrop Backdrop { get; init; }

    /// <summary>The whole tree of a popup. Without a way to close it has no cross.</summary>
    public static SceneObject Build(UIScreenWithoutIntent screen, Vector2 paperSize, SceneObject title, Action? close, params SceneObject[] content)
    {
        screen.Transparent = true;
        var frame = new PopupFrame { screen = screen, Backdrop = new(screen) };
        var tree = frame.BuildTree(screen, paperSize, title, close, content);
        tree.Add(frame.Backdrop.Object);
        frame.Backdrop.Object.Index = 0;
        frame.Paper.Parent!.Add(frame.coveredFade);
        return tree;
    }

    /// <summary>A popup that only has something to say.</summary>
    public static SceneObject BuildNotice(UIScreenWithoutIntent screen, string title, LocalisedLabel message) =>
        Build(screen, new(960, 640), Title(title), null,
            new("Message") { Box = { Anchors = Anchors.Top, Size = new(760, 230), Position = new(0, -140) }, Components = [Texts.Sentence(42), message] },
            Pieces.TextButton(ButtonStyle.Green, new(480, 160), 64, "button/ok", screen.Close).At(Anchors.Bottom, 0, 80));

    /// <summary>For another popup above it. A page covers it anyway, and while the player waits nothing changes.</summary>
    public static bool MakesWay(UIScreenWithoutIntent screen)
    {
        var (stack, isBelowPopup) = (screen.Navigation.Stack, false);
        for (var i = stack.Count - 1; i >= 0; i--)
        {
            if (stack[i] == screen) return isBelowPopup;
            isBelowPopup |= stack[i] is not ShopWaitingScreen && stack[i].Object.Get<PageFrame>() == null;
        }

        return false;
    }

    /// <summary>Lets something look out behind the upper edge of the paper, and as wide as it.</summary>
    public void AddCrown(Sprite sprite)
    {
        var crown = new SceneObject("Crown")
        {
            Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Pivot = new(0.5f, 0), Size = sprite.Size, Position = new(0, -CrownHidden) },
            Components = [new Image { Sprite = sprite }],
        };
        Paper.Add(crown);
        crown.Index = 0;
    }

    /// <summary>It is back as soon as the one above begins to close.</summary>
    protected override void OnFrame(float delta)
    {
        if (MakesWay(screen) == isCovered) return;
        isCovered = !isCovered;
        Tween.KillAll(coveredFade);
        coveredFade.FadeTo(isCovered ? 0 : 1, SwapSeconds);
    }
}
