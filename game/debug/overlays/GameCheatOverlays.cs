/*
 * Puts win, lose and jump buttons and a win rate text over the game screen, all hidden at first.
 * UpdateOverlays copies the switches held in the shared Cheats onto them and onto the button of
 * each goal cell. The goal cells come from outside through SetGoalsListView. Presses are passed on
 * to Cheats, which does the work.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>What testers can do right on the game screen. Nothing is there until they switch it on in the tab "Game Flow".</summary>
public sealed class GameCheatOverlays : Component
{
    public static readonly Template<GameCheatOverlays> Template = new(overlays =>
    {
        var winRate = Texts.Place(overlays.trueWinRateText, null, Anchors.Bottom, new(700, 60), new(0, 18));
        winRate.Active = false;
        return new("Cheats")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [overlays],
            Children =
            [
                overlays.win = Button("Win", overlays.OnClickGameWin).At(Anchors.BottomLeft, 12, 200),
                overlays.lose = Button("Lose", overlays.OnClickGameLose).At(Anchors.BottomLeft, 12, 88),
                overlays.teleport = Button("Jump", overlays.OnClickTeleport).At(Anchors.BottomRight, -12, 200),
                winRate,
            ],
        };
    });

    readonly Label trueWinRateText = Texts.Value();
    SceneObject win = null!, lose = null!, teleport = null!;
    /// <summary>
    /// Null until SetGoalsListView is called; a refresh before that goes over no cells.
    /// </summary>
    SimpleListView<GoalView, GoalViewModel>? goalsListView;
    [Service] readonly Cheats cheats = null!;

    /// <summary>To be called whenever a switch may have been turned.</summary>
    public void UpdateOverlays()
    {
        win.Active = lose.Active = cheats.FinishGameCheats.EnableGameScreenWinLoseButtons;
        teleport.Active = cheats.TeleportingCheats.IsEnabled;
        RefreshGoalCheatButtons();
        SetTrueWinRatePanel(cheats.DdaCheats.EnableGameScreenTrueWinRate);
    }

    /// <summary>
    /// Call it once for a list, because each call adds another handler to its cells. The goal is
    /// looked up when the button is pressed, so a cell completes the goal it shows then. The
    /// refresh at the end covers a switch that was turned on before the list arrived.
    /// </summary>
    public void SetGoalsListView(SimpleListView<GoalView, GoalViewModel> goalsListView)
    {
        this.goalsListView = goalsListView;
        foreach (var cell in goalsListView.Cells) cell.CheatOverlay.CompletionButtonDown += () => cheats.GoalsCheats.CompleteGoal(cell.Model.Goal);
        RefreshGoalCheatButtons();
    }

    static SceneObject Button(string text, Action clicked)
    {
        var label = Texts.On(ButtonStyle.Sea, 40);
        label.Text = text;
        var button = Pieces.Button(text, ButtonStyle.Sea, new(164, 108), clicked, Texts.Fill(label));
        button.Active = false;
        return button;
    }

    void RefreshGoalCheatButtons()
    {
        foreach (var cell in goalsListView?.Cells ?? []) cell.CheatOverlay.SetActive(cheats.GoalsCheats.EnableCompletingGoals);
    }

    /// <summary>
    /// The text is worked out only here and only when the panel is on, so it stays as it is until
    /// the next UpdateOverlays.
    /// </summary>
    void SetTrueWinRatePanel(bool isOn)
    {
        trueWinRateText.Object.Active = isOn;
        if (isOn) trueWinRateText.Text = cheats.DdaCheats.GetTrueWinRateText();
    }

    void OnClickGameWin() => cheats.FinishGameCheats.ForceWinGame();

    void OnClickGameLose() => cheats.FinishGameCheats.ForceLoseGame();

    void OnClickTeleport() => cheats.TeleportingCheats.TeleportTiles();
}
