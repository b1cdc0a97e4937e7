/*
 * Stands in for the navigation when a test wants the game scene without real screens. NavigateTo
 * builds a bare GameScreen with a hand view, and ShowPopup returns a task that stays open until
 * the test calls AnswerPopup. Members that the scene may call without effect do nothing; the
 * remaining ones throw, so a test that strays into them fails at that call.
 */
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

/// <summary>Opens a game screen at once, and lets the test answer the popups.</summary>
sealed class FakeNavigation(MainGame mainGame) : INavigation
{
    /// <summary>
    /// The empty accessors accept subscribers and forget them, as no screen event is ever raised.
    /// </summary>
    public event Action<UIScreenWithoutIntent>? ScreenSuspended { add { } remove { } }
    public event Action<UIScreenWithoutIntent>? ScreenResumed { add { } remove { } }
    public event Action<UIScreenWithoutIntent>? ScreenPushed { add { } remove { } }

    /// <summary>The title of the popup that is open.</summary>
    public string? Popup { get; private set; }

    public IReadOnlyList<UIScreenWithoutIntent> Stack => [];

    TaskCompletionSource<bool> Answer { get; set; } = new();

    public void AnswerPopup(bool yes)
    {
        // Cleared before the answer, because SetResult may run the waiting code at once, and that
        // code may open the next popup and set a new title.
        Popup = null;
        Answer.SetResult(yes);
    }

    public async Task<TScreen> NavigateTo<TScreen, TIntent>(TIntent? intent, bool pushWithOpenAnimation, bool popWithCloseAnimation)
        where TScreen : UIScreen<TIntent> where TIntent : class
    {
        await Wait.Seconds(0.2);
        var screen = new GameScreen();
        var handView = HandViewUI.Template.Create();
        // The hand view has to be in the scene and known to the main game before the caller gets
        // the screen and starts to play.
        mainGame.Object.Add(handView.Object);
        mainGame.SetHandView(handView);
        // Completed in advance, so whoever waits for the screen to be ready goes on at once.
        screen.ReadyToStartGame.SetResult(true);
        // The detour over object satisfies the compiler; asking for any screen other than
        // GameScreen fails here with an InvalidCastException.
        return (TScreen)(object)screen;
    }

    public Task<bool> ShowPopup<TScreen>(SimplePopupIntent popupIntent, bool forceNativePopup) where TScreen : UIScreen<SimplePopupIntent>
    {
        Popup = popupIntent.TitleKey;
        // A task source can be completed only once, so every popup needs a fresh one.
        Answer = new();
        return Answer.Task;
    }

    public void PopToRoot(bool animated) { }

    public TScreen Push<TScreen, TIntent>(TIntent? intent, bool animated) where TScreen : UIScreen<TIntent> where TIntent : class => throw new NotSupportedException();
    public TScreen Push<TScreen>(bool animated) where TScreen : UIScreen<EmptyIntent> => throw new NotSupportedException();
    public TScreen Replace<TScreen, TIntent>(TIntent? intent) where TScreen : UIScreen<TIntent> where TIntent : class => throw new NotSupportedException();
    public TScreen Replace<TScreen>() where TScreen : UIScreen<EmptyIntent> => throw new NotSupportedException();
    public Task<TScreen> NavigateTo<TScreen>(bool pushWithOpenAnimation, bool popWithCloseAnimation) where TScreen : UIScreen<EmptyIntent> => throw new NotSupportedException();
    public Task Pop(bool animated) => throw new NotSupportedException();
    public void PopTo<TScreen>(bool animated) where TScreen : UIScreenWithoutIntent => throw new NotSupportedException();
    public void PopEverything(bool animated) => throw new NotSupportedException();
    public void DisableInput(string key) { }
    public void EnableInput(string key) { }
}
