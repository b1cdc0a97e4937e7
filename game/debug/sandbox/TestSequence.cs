using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Plays the result screen in the ways in which it shows an event. It closes by itself.</summary>
sealed class TestSequence(INavigation navigation)
{
    const double SecondsToSee = 3;
    const double SecondsOfEvent = 2.5;

    static readonly ResultIntent Won = new()
    {
        CompletionResult = GameCompletionResult.Victory,
        LevelType = LevelType.Classic,
        ThumbnailSprite = Sprite.Svg("art/backgrounds/thumb-mountains", 630, 605),
        SagaProgressData = new(20, IsRandomMode: false, IsRepeatedLevel: false),
    };

    public void TriggerWithWinAndButtons() => Play(Won);

    public void TriggerWithProgressBarThenWinAndButtons() => Play(Won with { RewardProgressData = new(3, 2) });

    /// <param name="result">Whether the player could still go on.</param>
    public void TriggerWithLose(GameCompletionResult result) => Play(new() { CompletionResult = result, LevelType = LevelType.Classic });

    void Play(ResultIntent intent) => Show(intent).Forget();

    async Task Show(ResultIntent intent)
    {
        var screen = navigation.Push<ResultScreen, ResultIntent>(intent);
        await Wait.Seconds(SecondsOfEvent + SecondsToSee);
        screen.Leave();
    }
}
