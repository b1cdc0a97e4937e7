namespace Halvark.UI;

/// <summary>A stack of screens.</summary>
public interface INavigation
{
    event Action<UIScreenWithoutIntent>? ScreenSuspended;

    event Action<UIScreenWithoutIntent>? ScreenResumed;

    /// <summary>The screen is neither on the stack nor has its intent yet.</summary>
    event Action<UIScreenWithoutIntent>? ScreenPushed;

    TScreen Push<TScreen, TIntent>(TIntent? intent = null, bool animated = true)
        where TScreen : UIScreen<TIntent> where TIntent : class;

    TScreen Push<TScreen>(bool animated = true) where TScreen : UIScreen<EmptyIntent>;

    /// <summary>Removes the top screen without animation and pushes another one.</summary>
    TScreen Replace<TScreen, TIntent>(TIntent? intent = null) where TScreen : UIScreen<TIntent> where TIntent : class;

    TScreen Replace<TScreen>() where TScreen : UIScreen<EmptyIntent>;

    /// <summary>Waits until the top screen has closed, then pushes another one.</summary>
    Task<TScreen> NavigateTo<TScreen, TIntent>(TIntent? intent = null, bool pushWithOpenAnimation = true, bool popWithCloseAnimation = true)
        where TScreen : UIScreen<TIntent> where TIntent : class;

    Task<TScreen> NavigateTo<TScreen>(bool pushWithOpenAnimation = true, bool popWithCloseAnimation = true)
        where TScreen : UIScreen<EmptyIntent>;

    Task Pop(bool animated = true);

    void PopTo<TScreen>(bool animated = true) where TScreen : UIScreenWithoutIntent;

    void PopToRoot(bool animated = true);

    void PopEverything(bool animated = true);

    /// <summary>True for yes.</summary>
    Task<bool> ShowPopup<TScreen>(SimplePopupIntent popupIntent, bool forceNativePopup = false)
        where TScreen : UIScreen<SimplePopupIntent>;

    /// <summary>Bottom first.</summary>
    IReadOnlyList<UIScreenWithoutIntent> Stack { get; }

    /// <summary>Input stays off until each key is released.</summary>
    void DisableInput(string key = "default");

    void EnableInput(string key = "default");
}
