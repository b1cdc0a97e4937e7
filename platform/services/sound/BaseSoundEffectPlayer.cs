/*
 * Maps what happens to an object (enabling, disabling, pointer input) to Play, Pause and Stop, by
 * the flags in PlayOn, PauseOn and StopOn. Play chooses an effect through GetIndex and remembers
 * its index, and Pause and Stop act on that same effect. The sound itself is made by SoundManager;
 * without a manager the calls do nothing. Players with one StaticId share their position through
 * StaticIndices.
 */
using Engine;

namespace Halvark;

/// <summary>Plays one of its effects when something happens to its object, or when it is told to.</summary>
public abstract class BaseSoundEffectPlayer : Component, IPressable
{
    /// <summary>
    /// -1 until something has been played; Pause and Stop then do nothing.
    /// </summary>
    int currentIndex = -1;
    Control? selectable;
    /// <summary>
    /// Objects may be disabled while the program closes, and that must not set off the Disable
    /// sounds.
    /// </summary>
    bool isQuitting;

    public enum Order
    {
        Random,
        Sequential,
    }

    /// <summary>
    /// Powers of two, so that one property can name several occurrences, such as Enable | Click =
    /// 17.
    /// </summary>
    [Flags]
    public enum Occurrence
    {
        None = 0,
        Enable = 1,
        Disable = 2,
        Down = 4,
        Release = 8,
        Click = 16,
    }

    /// <summary>Fades in seconds.</summary>
    public readonly record struct Data(bool Loop, float FadeInDuration, float FadeOutDuration);

    public abstract IReadOnlyList<SoundEffect> SoundEffects { get; }

    public Order PlayOrder { get; init; }

    public Occurrence PlayOn { get; init; }

    public Occurrence PauseOn { get; init; }

    public Occurrence StopOn { get; init; }

    public bool Loop { get; init; }

    /// <summary>Players with one id step through one common sequence.</summary>
    public string StaticId { get; init; } = "";

    public float FadeInDuration { get; init; }

    public float FadeOutDuration { get; init; }

    public void Play()
    {
        if (SoundEffects.Count == 0) return;
        currentIndex = GetIndex();
        SoundManager.Instance?.PlaySoundEffect(SoundEffects[currentIndex], new(Loop, FadeInDuration, FadeOutDuration));
    }

    public void Pause()
    {
        if (currentIndex != -1) SoundManager.Instance?.PauseSoundEffect(SoundEffects[currentIndex]);
    }

    public void Stop()
    {
        if (currentIndex != -1) SoundManager.Instance?.StopSoundEffect(SoundEffects[currentIndex]);
    }

    public void ResetIndex()
    {
        currentIndex = -1;
        var indices = App.Share<StaticIndices>();
        // Starts the sequence over for all players with this id. An empty id is never stored, so
        // it changes nothing here.
        if (indices.ContainsKey(StaticId)) indices[StaticId] = -1;
    }

    public virtual void PointerDown(PointerEvent e) => HandlePointer(Occurrence.Down);

    public virtual void PointerUp(PointerEvent e) => HandlePointer(Occurrence.Release);

    public virtual void PointerClick(PointerEvent e) => HandlePointer(Occurrence.Click);

    protected override void OnCreated()
    {
        selectable = Object.Get<Control>();
        App.Current.Quitting += OnQuitting;
    }

    protected override void OnDestroyed() => App.Current.Quitting -= OnQuitting;

    protected override void OnEnabled() => Handle(Occurrence.Enable);

    protected override void OnDisabled()
    {
        if (!isQuitting) Handle(Occurrence.Disable);
    }

    void OnQuitting() => isQuitting = true;

    void HandlePointer(Occurrence occurrence)
    {
        // Without a Control on the object, or with a disabled one, pointer input is ignored.
        if (selectable is { State: not ControlState.Disabled }) Handle(occurrence);
    }

    void Handle(Occurrence occurrence)
    {
        // Play comes first, so for an occurrence named in several properties Pause and Stop act on
        // the effect just chosen.
        if (PlayOn.HasFlag(occurrence)) Play();
        if (PauseOn.HasFlag(occurrence)) Pause();
        if (StopOn.HasFlag(occurrence)) Stop();
    }

    int GetIndex()
    {
        var count = SoundEffects.Count;
        if (count < 2) return 0;
        if (PlayOrder == Order.Random) return App.Share<StaticIndices>().Random.Next(count);
        // From -1 the first step gives 0; after the last effect it returns to 0.
        if (StaticId == "") return (currentIndex + 1) % count;

        var indices = App.Share<StaticIndices>();
        // The first use of an id goes on from this player's own index. Lists may differ in length:
        // after a stored 4, a player with three effects gets 5 >= 3 and starts at 0.
        var next = indices.GetValueOrDefault(StaticId, currentIndex) + 1;
        return indices[StaticId] = next >= count ? 0 : next;
    }

    sealed class StaticIndices : Dictionary<string, int>
    {
        public Random Random { get; } = new(1);
    }
}
