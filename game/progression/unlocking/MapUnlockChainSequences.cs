using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The steps of the show that follows won levels: the way fills up, the camera follows, closed places open.</summary>
public sealed class MapUnlockChainSequences(MapPresenter mapPresenter, ITileGameChapterLevelManager chapterLevelManager, MapShowSpeed speed)
{
    const float ChapterLineSeconds = 0.75f;
    const double SecondsBeforeRainbow = 0.75;
    const double SecondsOfRainbow = 3.4;

    /// <summary>For six levels and more; fewer take their part of it.</summary>
    const float SweepSeconds = 2.5f;
    const int LongSweep = 6;

    /// <summary>The way into the next place is free, or there is none left.</summary>
    public event Action? RainbowVanished;

    ProgressionMap Map => mapPresenter.Map;

    IReadOnlyDictionary<int, LevelNodeModel> Nodes => Map.LevelNodesContainer.LevelNodes;

    public void DoLastLevelCompleted() => RainbowVanished?.Invoke();

    /// <summary>Opens the chapter that starts with the level.</summary>
    public async Task DoChapterUnlockForLevel(int level, bool asCurrent, bool doHarshJump)
    {
        // Nothing opens after the last chapter, so there is nothing to wait for.
        if (!chapterLevelManager.DoesLevelExist(level))
        {
            DoLastLevelCompleted();
            return;
        }

        Map.LockedChapterView.Announce((float)SecondsBeforeRainbow);
        await speed.WaitFor(SecondsBeforeRainbow);
        Map.TryUnlockChapter(level);
        RainbowVanished?.Invoke();
        await speed.WaitFor(SecondsOfRainbow);
        if (speed.IsSkipping) Map.FinishUnlockingChapter(level);
        await UnlockLevelWithEase(level, asCurrent, EaseOf(doHarshJump), ChapterLineSeconds);
    }

    /// <summary>One step of the camera and the way.</summary>
    public async Task DoRatchetTweenForLevel(int level, bool asCurrent, bool doHarshJump, float animationDuration)
    {
        if (!chapterLevelManager.DoesLevelExist(level))
        {
            Log.Error($"DoRatchetTweenFor({level}, {asCurrent}) returning as given level id is not on the map!");
            return;
        }

        var slide = Map.MapCameraController.SlideCameraToPosition(GetPositionForNode(level), EaseOf(doHarshJump), animationDuration);
        await UnlockLevelWithEase(level, asCurrent, EaseOf(doHarshJump), animationDuration);
        if (speed.IsSkipping) slide.Kill(finish: true);
        Map.TryUnlockChapter(level);
    }

    /// <summary>One sweep over many levels. A slow frame may pass several at once.</summary>
    public async Task DoSmoothTweenForSequence(int startLevel, int gotoLevel, bool markFinalAsCurrent)
    {
        Log.Info($"DoTweenSequenceFor({startLevel}, {gotoLevel})");
        var levelsToUnlock = gotoLevel - startLevel;
        var (from, to) = (GetPositionForNode(startLevel), GetPositionForNode(gotoLevel));
        var (passed, progress) = (startLevel, 0f);
        var seconds = SweepSeconds * Math.Min(1, levelsToUnlock / (float)LongSweep);
        await speed.WaitFor(Tween.To(this, () => progress, Move, 1, seconds).Ease(Ease.OutQuad));
        Complete(gotoLevel, markFinalAsCurrent);

        void Move(float value)
        {
            progress = value;
            Map.MapCameraController.SetCameraToPosition(Vector3.Lerp(from, to, Math.Clamp(progress, 0, 1)));
            var (index, fraction) = GetIndexFromListByProgress(levelsToUnlock, progress);
            for (; passed < startLevel + index; passed++) Complete(passed, asCurrent: false);
            if (Nodes.TryGetValue(startLevel + index, out var node)) node.LineProgress01 = fraction;
        }
    }

    /// <summary>How many levels are passed or begun, and how much of the last one.</summary>
    public static (int Index, float Fraction) GetIndexFromListByProgress(int levelCount, float progress01)
    {
        var place = levelCount * progress01;
        return ((int)MathF.Ceiling(place), Math.Clamp(place - MathF.Floor(place), 0, 1));
    }

    async Task UnlockLevelWithEase(int level, bool asCurrent, Ease ease, float duration)
    {
        if (!Nodes.TryGetValue(level, out var node)) return;
        await speed.WaitFor(Tween.To(node, () => node.LineProgress01, value => node.LineProgress01 = value, 1, duration).Ease(ease));
        SetState(node, asCurrent);
    }

    void Complete(int level, bool asCurrent)
    {
        if (!Nodes.TryGetValue(level, out var node)) return;
        SetState(node, asCurrent);
        Map.PassChapter(level);
    }

    /// <summary>No level can be tapped before the show is over.</summary>
    void SetState(LevelNodeModel node, bool asCurrent)
    {
        node.SetState(asCurrent ? LevelNodeStates.Current : LevelNodeStates.Default, attractAttention: true);
        mapPresenter.SetLevelNodeInteractable(false, node.Level);
    }

    Vector3 GetPositionForNode(int level) => (Nodes.GetValueOrDefault(level) ?? Nodes.Values.LastOrDefault())?.Position ?? Vector3.Zero;

    static Ease EaseOf(bool doHarshJump) => doHarshJump ? Ease.OutCubic : Ease.OutQuad;
}
