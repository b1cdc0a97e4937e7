/*
 * Keeps the open screens in a list, bottom first, and creates, covers, resumes and destroys them.
 * Push suspends the top, creates the new screen, starts its opening and then gives it its intent;
 * HideCoveredScreens deactivates what an opaque screen covers once the opening is over. Every way
 * of closing runs through PopInternal, which shortens the stack at once and destroys the screen
 * after its animation; the callers decide whether the next one is resumed. Input is governed by a
 * set of keys, which close animations use as well.
 */
using Engine;

namespace Halvark.UI;

/// <summary>The stack of screens on a canvas.</summary>
public class NavigationScreen : UIScreenWithoutIntent, INavigation
{
    /// <summary>
    /// Differs from the default key, so the end of a close animation does not lift a block that a
    /// caller set with the default.
    /// </summary>
    const string CloseAnimationKey = "ui";

    /// <summary>
    /// Input is on only while this is empty. A key counts once, so one EnableInput undoes any
    /// number of DisableInput calls with the same key.
    /// </summary>
    readonly HashSet<string> inputDisableKeys = [];
    readonly List<UIScreenWithoutIntent> navigationStack = [];
    Canvas? catchesPointer;

    public event Action<UIScreenWithoutIntent>? ScreenSuspended;

    public event Action<UIScreenWithoutIntent>? ScreenResumed;

    public event Action<UIScreenWithoutIntent>? ScreenPushed;

    /// <summary>Parent of every screen.</summary>
    public SceneObject Content { get; set; } = null!;

    /// <summary>Deactivate screens that are covered by an opaque one.</summary>
    public bool DisableHiddenScreens { get; set; }

    /// <summary>
    /// Works only together with DisableHiddenScreens, since HideCoveredScreens otherwise returns
    /// before it.
    /// </summary>
    public bool FinishAnimationsOnDisabledScreens { get; set; }

    /// <summary>Give each screen a sorting order of its own.</summary>
    public bool UseSortingOverrides { get; set; }

    public bool UseNativePopups { get; set; }

    public bool DisableInputUponAnimations { get; set; } = true;

    public bool HandleAndroidBackButton { get; set; }

    public int StartingSortingOrder { get; set; }

    public int SortingOrderIncrement { get; set; } = 100;

    /// <summary>Covers the stack while input is disabled.</summary>
    public SceneObject? UIBlocker { get; set; }

    public IUIScreenPrefabProvider ScreenPrefabProvider
    {
        get => field ?? UIScreenFactory.Instance;
        set;
    }

    public IUIScreenFactory ScreenFactory
    {
        get => field ?? UIScreenFactory.Instance;
        set;
    }

    public IReadOnlyList<UIScreenWithoutIntent> Stack => navigationStack;

    public bool InputEnabled => inputDisableKeys.Count == 0;

    UIScreenWithoutIntent? Top => navigationStack.Count > 0 ? navigationStack[^1].OrNull() : null;

    public virtual TScreen Push<TScreen, TIntent>(TIntent? intent = null, bool animated = true)
        where TScreen : UIScreen<TIntent> where TIntent : class
    {
        var template = GetScreenPrefab<TScreen>();
        // The template's sample is asked, before a screen exists. An answer that is no template
        // for TScreen is ignored below.
        var replacement = template.Sample.ScreenPrefabOverride(intent);
        if (Top is { } covered)
        {
            covered.OnSuspend();
            ScreenSuspended?.Invoke(covered);
        }

        var screen = InstantiateScreen(replacement as ITemplate<TScreen> ?? template, Content);
        // The count is taken before the screen is added: with a start of 0 and steps of 100 the
        // first screen gets 100, the second 200.
        if (UseSortingOverrides)
            screen.Object.GetOrAdd<Canvas>().Order = StartingSortingOrder + SortingOrderIncrement * (navigationStack.Count + 1);

        navigationStack.Add(screen);
        var opening = animated ? screen.StartOpenAnimation() : screen.SkipOpenAnimation();
        HideCoveredScreens(screen, opening).Forget();
        // The intent comes after the opening has started, so an opening animation cannot count on
        // it from its first step. Listeners of ScreenPushed run earlier still.
        screen.SetIntent(intent);
        LogScreenShown(screen.ScreenShownEvent());
        return screen;
    }

    public TScreen Push<TScreen>(bool animated = true) where TScreen : UIScreen<EmptyIntent> =>
        Push<TScreen, EmptyIntent>(null, animated);

    public virtual TScreen Replace<TScreen, TIntent>(TIntent? intent = null)
        where TScreen : UIScreen<TIntent> where TIntent : class
    {
        // Without animation PopInternal awaits nothing, so the old screen is off the stack before
        // Push looks for the top. The screen below is not resumed, as the new one covers it at
        // once.
        PopInternal(animated: false).Forget();
        return Push<TScreen, TIntent>(intent);
    }

    public TScreen Replace<TScreen>() where TScreen : UIScreen<EmptyIntent> => Replace<TScreen, EmptyIntent>();

    public virtual async Task<TScreen> NavigateTo<TScreen, TIntent>(
        TIntent? intent = null, bool pushWithOpenAnimation = true, bool popWithCloseAnimation = true)
        where TScreen : UIScreen<TIntent> where TIntent : class
    {
        await PopInternal(popWithCloseAnimation);
        return Push<TScreen, TIntent>(intent, pushWithOpenAnimation);
    }

    public Task<TScreen> NavigateTo<TScreen>(bool pushWithOpenAnimation = true, bool popWithCloseAnimation = true)
        where TScreen : UIScreen<EmptyIntent> =>
        NavigateTo<TScreen, EmptyIntent>(null, pushWithOpenAnimation, popWithCloseAnimation);

    public virtual async Task Pop(bool animated = true)
    {
        await PopInternal(animated);
        // Comes after the close animation, unlike in PopTo and PopToRoot.
        ResumeTop();
    }

    public virtual void PopTo<TScreen>(bool animated = true) where TScreen : UIScreenWithoutIntent
    {
        while (navigationStack.Count > 1 && navigationStack[^1] is not TScreen) PopInternal(animated).Forget();
        // PopInternal shortens the stack before its first await, so the loop ends and the final
        // top is known here, though close animations may still run. If no TScreen is found, the
        // bottom screen remains.
        ResumeTop();
    }

    public virtual void PopToRoot(bool animated = true)
    {
        while (navigationStack.Count > 1) PopInternal(animated).Forget();
        ResumeTop();
    }

    /// <summary>The last screen closes with its animation in any case.</summary>
    public virtual void PopEverything(bool animated = true)
    {
        PopToRoot(animated);
        // At most one screen is left, already resumed by PopToRoot. After it closes there is no
        // top, so ResumeTop does nothing.
        Pop().Forget();
    }

    public virtual async Task<bool> ShowPopup<TScreen>(SimplePopupIntent popupIntent, bool forceNativePopup = false)
        where TScreen : UIScreen<SimplePopupIntent>
    {
        if (!UseNativePopups && !forceNativePopup) return await Push<TScreen, SimplePopupIntent>(popupIntent).CloseTask;

        LogScreenShown(popupIntent.ScreenShownEvent);
        var texts = popupIntent.Localised();
        var isYes = await NativePopups.ShowPopup(texts.Title, texts.Message, texts.Yes, popupIntent.HasNoButton ? texts.No : null);
        // No screen exists on this path, so the action for the answer is run here.
        popupIntent.ActionFor(isYes)?.Invoke();
        return isYes;
    }

    /// <summary>The back key closes what lies on top.</summary>
    public override void OnAndroidBackPressed()
    {
        if (InputEnabled) Top?.OnAndroidBackPressed();
    }

    public virtual void DisableInput(string key = "default")
    {
        // Only the first key switches input off, and in EnableInput only the last one removed
        // switches it on.
        if (inputDisableKeys.Add(key) && inputDisableKeys.Count == 1) SwitchInput(on: false);
    }

    public virtual void EnableInput(string key = "default")
    {
        if (inputDisableKeys.Remove(key) && inputDisableKeys.Count == 0) SwitchInput(on: true);
    }

    protected override void OnCreated() => catchesPointer = Object.Above<Canvas>();

    /// <summary>Stacks that lie over others run before them. One without screens leaves the back key to the next.</summary>
    protected override void OnFrame(float delta)
    {
        // The key is taken even while input is off; OnAndroidBackPressed then ignores it, so it
        // does not reach another stack.
        if (HandleAndroidBackButton && (navigationStack.Count > 0 || !InputEnabled) && App.Current.Input.Take(Key.Escape)) OnAndroidBackPressed();
    }

    protected virtual TScreen InstantiateScreen<TScreen>(ITemplate<TScreen> template, SceneObject parent) where TScreen : UIScreenWithoutIntent
    {
        var screen = ScreenFactory.Create(template, parent);
        screen.Navigation = this;
        screen.Parent = this;
        // Raised after Navigation and Parent are set, so listeners can use both.
        ScreenPushed?.Invoke(screen);
        return screen;
    }

    protected virtual ITemplate<TScreen> GetScreenPrefab<TScreen>() where TScreen : UIScreenWithoutIntent =>
        ScreenPrefabProvider.GetPrefabFor<TScreen>() ?? throw new InvalidOperationException($"There is no template for {typeof(TScreen).Name}.");

    static void LogScreenShown(Event? shown)
    {
        if (shown is { } e) SDK.Analytics.LogScreenShown(e);
    }

    static void FinishAnimations(SceneObject screen)
    {
        foreach (var animator in screen.Below<Animator>())
        {
            var state = animator.Current();
            // Time is a part of the length: a state of 2 seconds at 0.25 is advanced by 1.5. A
            // looping state has no end to go to.
            if (!state.Loops && state.Time < 1) animator.Advance(state.Length * (1 - state.Time));
        }

        foreach (var player in screen.Below<ClipPlayer>()) player.Finish();
    }

    /// <summary>Waits for the opening in any case, since whoever pushes a screen does not: a failure is reported from here.</summary>
    async Task HideCoveredScreens(UIScreenWithoutIntent covering, Task opening)
    {
        // Read before the wait, as the screen may be closed and destroyed by the time it is over.
        var hides = DisableHiddenScreens && !covering.Transparent;
        await opening;
        if (!hides) return;

        // It covers nothing when it was closed meanwhile.
        for (var i = navigationStack.IndexOf(covering) - 1; i >= 0; i--)
        {
            var screen = navigationStack[i];
            if (FinishAnimationsOnDisabledScreens)
            {
                screen.FinishAnimationsTriggered = true;
                FinishAnimations(screen.Object);
            }

            screen.Object.Active = false;
            // The walk ends with the first opaque screen, which is hidden too. If C covers a
            // transparent B over an opaque A, both B and A go, and nothing below A is touched.
            if (!screen.Transparent) return;
        }
    }

    /// <summary>Removes the top screen: from the stack at once, from sight after its close animation.</summary>
    async Task PopInternal(bool animated)
    {
        if (navigationStack.Count == 0) return;
        // Must precede the removal, because ShowCoveredScreens takes the last entry for the
        // closing screen. It also lets the covered screens be seen during the close animation.
        if (DisableHiddenScreens) ShowCoveredScreens();
        var screen = navigationStack[^1];
        navigationStack.RemoveAt(navigationStack.Count - 1);
        screen.HasLeft = true;
        try
        {
            screen.OnClose();
            // The finally block still runs, so the screen is destroyed at once.
            if (!animated) return;
            DisableInput(CloseAnimationKey);
            screen.BeginClosing();
            if (screen.Object.Get<Canvas>() is { } canvas) canvas.CatchesPointer = false;
            await screen.StartCloseAnimation();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        finally
        {
            // Whatever went wrong: a dead screen must neither stay visible nor keep the input off.
            if (animated) EnableInput(CloseAnimationKey);
            // Reached after a failure too, so that code waiting for CloseTask, such as ShowPopup,
            // is not left hanging.
            screen.CompleteCloseTask();
            screen.Object.Destroy();
        }
    }

    void ShowCoveredScreens()
    {
        // Mirrors HideCoveredScreens: starts below the top and stops after the first opaque
        // screen.
        for (var i = navigationStack.Count - 2; i >= 0; i--)
        {
            navigationStack[i].Object.Active = true;
            if (!navigationStack[i].Transparent) return;
        }
    }

    void ResumeTop()
    {
        if (Top is not { } top) return;
        top.OnResume();
        ScreenResumed?.Invoke(top);
    }

    void SwitchInput(bool on)
    {
        // With the option off the keys still count, so InputEnabled changes and the back key is
        // ignored, but the canvas and the blocker stay as they are.
        if (!DisableInputUponAnimations) return;
        if (catchesPointer.Exists()) catchesPointer.CatchesPointer = on;
        if (UIBlocker.Exists()) UIBlocker.Active = !on;
    }
}
