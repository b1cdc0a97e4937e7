/*
 * Counts down the time left for today's piece on a popup built from Template. OnScreenLoaded needs
 * a current scrapbook; without one it logs an error and returns before the base step and the
 * countdown. Otherwise it fixes the end time once, and a routine rewrites the label each second.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Reminds the player of today's piece, with the time that is left for it.</summary>
public sealed class DailyChallengeReminderScreen : BaseDailyChallengeInvitation<EmptyIntent>
{
    public static readonly Template<DailyChallengeReminderScreen> Template = new(screen => screen.Build(
        new() { Term = "daily_challenge/reminder_popup_message" },
        new SceneObject("Time Left")
        {
            Box = { Anchors = Anchors.Bottom, Size = new(400, 84), Position = new(0, 370) },
            Children = [Pieces.Line(16, Pieces.Sign(Art.Clock, 72), Texts.Fill(screen.scrapbookTimerText))],
        }));

    readonly Label scrapbookTimerText = Texts.Heading(46);
    [Service] readonly IDateTimeProvider clock = null!;

    protected override string ScreenName => "Daily_Challenge_Reminder";

    protected override void OnScreenLoaded()
    {
        if (DailyChallengeModel.CurrentScrapbook is not { } scrapbook)
        {
            Log.Error("There is no active scrapbook");
            return;
        }

        base.OnScreenLoaded();
        // The end is kept as a point in time, so each pass subtracts the clock afresh and late
        // wake-ups do not add up.
        var end = clock.CurrentDateTime + TimeFormatHelper.GetRemainingDcTimeForToday(scrapbook.TimeRemaining, clock);
        Run(async stop =>
        {
            // The loop has no exit of its own; it relies on stop to break the wait.
            while (true)
            {
                scrapbookTimerText.Text = TimeFormatHelper.FormatScrapbookTime(end - clock.CurrentDateTime);
                await Wait.Seconds(1, stop);
            }
        });
    }
}
