/*
 * Shows the displayed scrapbook's pictures and plays what changed since the saved visit.
 * InitializePictures compares the saved models with the present ones, shows the old ones, waits
 * for the screen transition and then moves to the new ones. It returns the index of a newly
 * completed picture, which TryShowGlareForCompletePicture accepts. GiveCurrentRewards pays for the
 * last won piece and brings the counter up to date. The cells' events are passed on to the screen,
 * and midnight leads to UpdatePictures.
 */
using Engine;

namespace Tiles;

/// <summary>The pictures of the displayed scrapbook. What was won since the last visit changes before the player's eyes, and pays.</summary>
sealed class ScrapbookPictures : Component
{
    readonly SceneObject cells = Column("Cells");
    readonly SceneObject coming = ComingScrapbook.Create(new());
    readonly ScrapbookScroller scroller;
    [Service] readonly Container container = null!;
    [Service] readonly IDailyChallengeModel dailyChallengeModel = null!;
    [Service] readonly ITransitionsView transitionsView = null!;

    public ScrapbookPictures()
    {
        var content = Column("Content", cells, coming);
        coming.Active = false;
        scroller = new(content);
        scroller.Object.Add(this);
    }

    /// <summary>With what is seen now.</summary>
    public event Action<IReadOnlyList<DailyChallengePictureModel>>? Changed;

    public event Action<DailyChallengeSegmentState>? SegmentClicked;

    public event Action? SegmentStateChanged;

    /// <summary>With the time until the next segment opens.</summary>
    public event Action<string>? TimerUpdated;

    Scrapbook Scrapbook => dailyChallengeModel.DisplayedScrapbook ?? throw new InvalidOperationException("No scrapbook is displayed.");

    /// <summary>
    /// Made at first use, because container is still null while the fields are initialised.
    /// </summary>
    PictureListView ListView => field ??= new(cells, container);

    bool HasCurrentRewards => dailyChallengeModel.HasCurrentRewardsFor(Scrapbook);

    /// <summary>Shows the scrapbook as it was at the last visit, then what has changed.</summary>
    /// <returns>The picture that was completed, or -1.</returns>
    public async Task<int> InitializePictures()
    {
        var last = ScrapbookScreenData.LoadPreviousScreenData(Scrapbook, HasCurrentRewards);
        var (old, now) = (last.PictureModels, Scrapbook.GetPictureModels());
        // Both lists are locked alike, so that the lock itself does not show up as a change.
        if (!dailyChallengeModel.IsCurrentScrapbookDisplayed)
        {
            LockCurrentSegment(now);
            LockCurrentSegment(old);
        }

        // Has to come after the load above, which would otherwise find this visit's state and no
        // difference. It comes before the animation, so the save does not depend on the player
        // watching to the end.
        ScrapbookScreenData.SavePreviousScreenData(now, Scrapbook.Id);
        // The saved data belongs to another scrapbook, so there is nothing to compare and the
        // present state is shown directly.
        if (last.ScrapbookId != Scrapbook.Id)
        {
            ShowPictures(now);
            return -1;
        }

        var updated = GetCompletnessDiffereceIndex(old, now);
        FixRelockedSegment(old, now);
        if (HasCurrentRewards) KeepCounter(old, now);
        FixBackpackForAlreadyGivenReward(updated, old, now);
        ShowPictures(old);
        await transitionsView.WaitForEndPoint();

        // The player may have leafed on meanwhile.
        if (!this.Exists()) throw new OperationCanceledException();
        // Not awaited yet: ShowChange runs up to its first wait and has refreshed the cells by
        // then, so Changed goes out as the piece begins to turn and not after it.
        var change = ShowChange(updated, old, now);
        Changed?.Invoke(now);
        await change;
        return updated;
    }

    public void UpdatePictures()
    {
        var models = Scrapbook.GetPictureModels();
        if (Scrapbook.IsExpired) LockCurrentSegment(models);
        // Refreshes the cells and does not go through ShowPictures, which would add the segments'
        // handlers again.
        ListView.RefreshItems(models);
        ScrapbookScreenData.SavePreviousScreenData(models, Scrapbook.Id);
        Changed?.Invoke(models);
    }

    public async Task GiveCurrentRewards()
    {
        var (index, indexInPicture) = Scrapbook.GetSegmentInfo(Scrapbook.MaxWonSegmentIndex);

        // In a picture that is not full yet the piece is still turning.
        var won = ListView.Cells[index].Segments.ElementAtOrDefault(indexInPicture);
        // There is no wait if the cell has no such piece or the piece is in another state, for
        // instance already joined with its neighbours.
        if (won is { State: DailyChallengeSegmentState.Completed }) await won.WaitForCompletedAnimatorState();
        // The prizes are given before the backpack returns and the counter moves, so that the
        // number follows the reward.
        await dailyChallengeModel.GiveCurrentRewards(ListView.Cells);
        ListView.Cells[index].ReturnBackpack();
        await TryUpdateSegmentRewardCounter(index);
    }

    /// <summary>A completed picture shines and sticks to its page.</summary>
    public Task TryShowGlareForCompletePicture(int index)
    {
        // -1 from InitializePictures means that no picture was completed.
        if (index < 0) return Task.CompletedTask;
        var model = Scrapbook.GetPictureModels()[index];
        model.ShouldGlare = true;
        ListView.Cells[index].SetModel(index, model);
        return ListView.Cells[index].WaitForGlareEnd();
    }

    public Task FocusCurrentPicture() => scroller.FocusCurrentPicture();

    static SceneObject Column(string name, params SceneObject[] children) => new(name)
    {
        Box = { Anchors = Anchors.Top, Size = new(1000, 0) },
        Components = [new Column { Align = Anchors.Top }, new FitToContent { Height = true }],
        Children = children,
    };

    static void Join(DailyChallengePictureModel picture)
    {
        foreach (var segment in picture.Segments) segment.State = DailyChallengeSegmentState.Clear;
    }

    /// <summary>
    /// The first picture whose completion differs, or -1. Completed flags of yes, no, no before and
    /// yes, yes, no now give 1. The present list must be at least as long as the old one.
    /// </summary>
    static int GetCompletnessDiffereceIndex(List<DailyChallengePictureModel> old, List<DailyChallengePictureModel> now)
    {
        for (var i = 0; i < old.Count; i++)
        {
            if (old[i].IsCompleted != now[i].IsCompleted) return i;
        }

        return -1;
    }

    /// <summary>No past scrapbook offers anything to play.</summary>
    void LockCurrentSegment(List<DailyChallengePictureModel> models)
    {
        if (!Scrapbook.AllSegmentsPassed && CurrentSegment(models) is { } segment) segment.State = DailyChallengeSegmentState.Locked;
    }

    /// <summary>What could be played at the last visit and has to wait now is shown so at once.</summary>
    void FixRelockedSegment(List<DailyChallengePictureModel> old, List<DailyChallengePictureModel> now)
    {
        // A piece that was Playable and is LockedWithTimer now gets the new state in the old list
        // too, so no change is played for it.
        if (CurrentSegment(old) is { State: DailyChallengeSegmentState.Unlockable or DailyChallengeSegmentState.Playable } before
            && CurrentSegment(now) is { State: DailyChallengeSegmentState.Locked or DailyChallengeSegmentState.LockedWithTimer } after)
            before.State = after.State;
    }

    /// <summary>
    /// Null when the current picture or segment lies outside the lists, which the callers' patterns
    /// treat as nothing to do.
    /// </summary>
    DailyChallengeSegmentModel? CurrentSegment(List<DailyChallengePictureModel> models) =>
        models.ElementAtOrDefault(Scrapbook.CurrentPictureIndex)?.Segments.ElementAtOrDefault(Scrapbook.CurrentSegmentInPicture);

    /// <summary>It goes on only when the player has got the reward.</summary>
    void KeepCounter(List<DailyChallengePictureModel> old, List<DailyChallengePictureModel> now)
    {
        // If 2 pieces were counted before and 3 are now, the picture goes on showing 2 while the
        // reward is due. TryUpdateSegmentRewardCounter later asks the scrapbook for its models
        // again.
        var index = Scrapbook.GetPictureIndexForSegment(Scrapbook.MaxWonSegmentIndex);
        now[index].CompletedSegments = old[index].CompletedSegments;
        if (UsesSegmentRewards(index)) now[index].ShouldShowCounter = true;
    }

    /// <summary>The backpack of a picture that has paid is empty.</summary>
    void FixBackpackForAlreadyGivenReward(int index, List<DailyChallengePictureModel> old, List<DailyChallengePictureModel> now)
    {
        // Goes on only for a newly completed picture with no reward due and all its pieces still
        // in Completed.
        if (index < 0 || HasCurrentRewards || !Array.TrueForAll(now[index].Segments, segment => segment.State == DailyChallengeSegmentState.Completed)) return;
        old[index].HasRewards = now[index].HasRewards = false;
    }

    async Task ShowChange(int updated, List<DailyChallengePictureModel> old, List<DailyChallengePictureModel> now)
    {
        // Without a newly completed picture, each completed one is shown joined. With one, just
        // the pictures before it are, as its own pieces have to turn first.
        foreach (var picture in updated < 0 ? now.Where(picture => picture.IsCompleted) : now.Take(updated)) Join(picture);
        if (updated < 0)
        {
            ListView.RefreshItems(now);
            return;
        }

        // Held back so that the cell does not look finished while its last piece is still turning.
        now[updated].IsCompleted = false;
        // The first piece whose state differs. If none does, the default 0 is taken.
        var won = Enumerable.Range(0, now[updated].Segments.Length).FirstOrDefault(i => now[updated].Segments[i].State != old[updated].Segments[i].State);
        // Relies on the order of the enum: Completed and the states behind it count as won. A
        // piece that was already won does not turn again, so its animations are not waited for.
        var wasSeen = old[updated].Segments[won].State >= DailyChallengeSegmentState.Completed;
        var segment = ListView.Cells[updated].Segments.ElementAtOrDefault(won);
        ListView.RefreshItems(now);
        if (!wasSeen && segment != null) await segment.WaitForCompletedAnimatorState();
        // The second step: the pieces join only after the turn has ended, and the second refresh
        // shows it. Joining them before the first refresh would skip the turn.
        Join(now[updated]);
        scroller.StopShining();
        ListView.RefreshItems(now);
        if (!wasSeen && segment != null) await segment.WaitForClearAnimatorState();
    }

    async Task TryUpdateSegmentRewardCounter(int index)
    {
        if (!UsesSegmentRewards(index)) return;
        var (cell, model) = (ListView.Cells[index], Scrapbook.GetPictureModels()[index]);
        // Kept because the model's own flag is overwritten below. The picture poses as unfinished
        // with its counter during the hop; if it was complete, the backpack then shrinks away and
        // the flags change to completed without a counter.
        var isCompleted = model.IsCompleted;
        if (isCompleted) Join(model);
        (model.IsCompleted, model.ShouldShowCounter) = (false, true);
        cell.SetModel(index, model);
        await cell.TriggerBackpackCounterHop();
        if (!isCompleted) return;
        await cell.TriggerBackpackCompletedAnimation();
        (model.IsCompleted, model.ShouldShowCounter) = (true, false);
        cell.SetModel(index, model);
    }

    /// <summary>
    /// An entry without a picture counts as one without segment rewards. The index itself must be
    /// valid.
    /// </summary>
    bool UsesSegmentRewards(int index) => Scrapbook.Pictures[index]?.UsesSegmentRewards() == true;

    void ShowPictures(IReadOnlyList<DailyChallengePictureModel> models)
    {
        // The items come first, because the scroller and the handlers below need the cells.
        // Handlers are added here and not removed, and InitializePictures comes through here once
        // on either path.
        ListView.SetItems(models);
        // The coming scrapbook is announced only below the current one, and only when its start is
        // known.
        coming.Active = dailyChallengeModel is { IsCurrentScrapbookDisplayed: true, NextScrapbookStart: not null };
        Changed?.Invoke(models);
        scroller.Show(Scrapbook, ListView.Cells);
        foreach (var segment in ListView.Cells.SelectMany(cell => cell.Segments))
        {
            segment.Clicked += clicked => SegmentClicked?.Invoke(clicked.State);
            segment.TimeToUnlockReached += UpdatePictures;
            segment.StateChanged += (_, _) => SegmentStateChanged?.Invoke();
            segment.TimerUpdated += text => TimerUpdated?.Invoke(text);
        }
    }
}
