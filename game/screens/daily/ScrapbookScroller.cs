/*
 * Scrolls the column of pictures, by the player's drag or by itself to a chosen picture, and
 * decides when the current one shines. Show comes first, as it supplies the scrapbook and the
 * pictures that FocusCurrentPicture needs. OnFrame notices the change between moving and resting,
 * while ScrapbookScrollBlock turns the player's scrolling on and off.
 */
using Engine;

namespace Tiles;

/// <summary>Moves the pictures of a scrapbook. The one that is being filled gleams while it is in sight and at rest.</summary>
sealed class ScrapbookScroller : Component
{
    const string FocusPictureAnimationBlock = "focus_picture_animation_block";
    const float PictureScrollDuration = 0.5f;

    /// <summary>Slower than that, the pictures count as at rest.</summary>
    const float RestVelocity = 100;

    readonly DragHandler drag = new();
    readonly ScrollArea area;
    readonly SceneObject content;
    [Service] readonly Blocks blocks = null!;
    IReadOnlyList<DailyChallengePicture> pictures = [];
    Scrapbook? scrapbook;
    bool isDragged, isScrolling;

    public ScrapbookScroller(SceneObject content)
    {
        this.content = content;
        area = new() { Content = content };
        // The component builds its own object and joins it, so the new object is reached through
        // Object and needs no variable.
        _ = new SceneObject("Pictures") { Box = { Anchors = Anchors.Fill }, Components = [this, area, drag, new Mask(), new HitArea()], Children = [content] };
    }

    float Place { get => content.Box.Position.Y; set => content.Box.Position = new(content.Box.Position.X, value); }

    float ViewHeight => Object.Box.Rect.Height;

    public void Show(Scrapbook shown, IReadOnlyList<DailyChallengePicture> cells)
    {
        (scrapbook, pictures) = (shown, cells);
        FocusPicture(shown.LastFocusedPictureIndex, animated: false).Forget();
    }

    /// <summary>Comes to the picture that is being filled, unless it was there at the last visit.</summary>
    public Task FocusCurrentPicture()
    {
        // The current index may lie past the last picture, hence the limit.
        var index = Math.Min(scrapbook!.CurrentPictureIndex, pictures.Count - 1);
        return index == scrapbook.LastFocusedPictureIndex ? Task.CompletedTask : FocusPicture(index, animated: true);
    }

    public void StopShining()
    {
        foreach (var picture in pictures) picture.SetShining(false);
    }

    protected override void OnStarted()
    {
        drag.BeganDrag += _ => isDragged = true;
        drag.EndDrag += _ => EndDrag();
        blocks.ScrapbookScrollBlock.BlockedStatusUpdated += FollowBlock;
        // The event tells of changes alone, so the present state is applied once by hand.
        FollowBlock(blocks.ScrapbookScrollBlock.IsBlocked);
    }

    protected override void OnDestroyed() => blocks.ScrapbookScrollBlock.BlockedStatusUpdated -= FollowBlock;

    protected override void OnFrame(float delta)
    {
        // After the finger lifts, the pictures may glide on; they count as moving until the speed
        // falls to 100.
        var isMoving = isDragged || MathF.Abs(area.Velocity.Y) > RestVelocity;
        if (isMoving == isScrolling) return;
        isScrolling = isMoving;
        if (isScrolling) StopShining();
        else LetCurrentPictureShine();
    }

    void FollowBlock(bool isBlocked) => area.Vertical = !isBlocked;

    void EndDrag()
    {
        isDragged = false;
        if (isScrolling && scrapbook != null) TileGameAnalytics.LogScrapbookScrollInteraction(scrapbook.Id, isScrollUp: area.Velocity.Y < 0);
    }

    void LetCurrentPictureShine()
    {
        var index = scrapbook?.CurrentPictureIndex ?? -1;
        if (index < 0 || index >= pictures.Count) return;
        var height = PictureListView.CellHeight;
        // With cells of 100 and a view of 250, picture 2 is in sight while Place is between -50
        // and 300.
        pictures[index].SetShining(height * index - ViewHeight < Place && Place < height * (index + 1));
    }

    async Task FocusPicture(int index, bool animated)
    {
        // For picture 0 or an index out of range nothing moves, and the remembered index stays as
        // it is.
        if (index < 1 || index >= pictures.Count)
        {
            LetCurrentPictureShine();
            return;
        }

        // The height of the content is read below, so the layout must be up to date first.
        Layout.Rebuild(content);
        StopShining();
        scrapbook!.LastFocusedPictureIndex = index;
        // The last picture cannot come to the top: with content of 600 and a view of 250, 500
        // becomes 350. Content shorter than the view stays at 0.
        var place = Math.Clamp(PictureListView.CellHeight * index, 0, MathF.Max(0, content.Box.Rect.Height - ViewHeight));
        if (animated)
        {
            using var scrolling = blocks.ScrapbookScrollBlock.Hold(FocusPictureAnimationBlock);
            using var leaving = blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.Hold(FocusPictureAnimationBlock);
            await content.Box.MoveTo(content.Box.Position with { Y = place }, PictureScrollDuration).Ease(Ease.InOutCubic);
        }

        // The object may have been destroyed during the movement.
        if (!this.Exists()) return;
        Place = place;
        LetCurrentPictureShine();
    }
}
