/*
 * Tests how a tile gets its icon and its tint, without building a table of views. Icon ids go
 * through providers over a shortened icon list, and tints come from a `TileColorProvider` asked
 * about tiles of a small board read from text.
 */
using Engine;

namespace Tiles.Tests;

public class TileIconTests
{
    [Theory]
    [InlineData(5, 0, 5)]
    [InlineData(5, 17, 2)]
    [InlineData(5, 20, null)]
    [InlineData(0, 3, 3)]
    [InlineData(20, 3, 3)]
    [InlineData(5, -1, null)]
    public void Each_chapter_begins_at_another_icon(int offset, int id, int? shown)
    {
        // With 20 icons the offset wraps: id 17 at offset 5 gives 22, which is icon 2. The id
        // itself doesn't wrap, so 20 and -1 give null.
        var icons = TileArt.Icons.Take(20).ToList();
        var model = new GameModel(new StopwatchesContainerMock()) { Data = new() { IconsOffset = offset } };
        var provider = new TileIconFromProviders([new TileIconWithOffsetProvider(model, new() { Icons = icons }), new TileIconBoosterProvider(new())]);

        Assert.Same(shown is { } index ? icons[index] : null, provider.GetIcon(id));
        Assert.NotNull(provider.GetIcon(TileTransformBoosterIconData.Id));
    }

    [Theory]
    [InlineData(8, 9, 1)]
    [InlineData(8, -1, null)]
    [InlineData(0, 3, null)]
    public void The_icons_of_a_challenge_begin_again_behind_the_last(int count, int id, int? shown)
    {
        var icons = TileArt.Icons.Take(count).ToList();
        var provider = new TileIconAssetProviderAssetBundles(new() { Icons = icons }, new(), Fake.Of<IDailyChallengeModel>());
        // Here the id does wrap: 9 among 8 icons gives icon 1. An empty list gives null, as does a
        // negative id.
        Assert.Same(shown is { } index ? icons[index] : null, provider.GetIcon(id));
    }

    [Fact]
    public void A_tile_is_tinted_by_what_keeps_it_from_being_taken()
    {
        using var host = new TestHost();
        var colors = new TileColorProvider(new()
        {
            BlockedColor = new(0.5f, 0.5f, 0.5f, 0.5f),
            TutorialBlockedColor = new(0, 0, 0),
            TeleportingTileBlockedColor = new(0.1f, 0.2f, 0.3f, 0.5f),
        });
        var board = GameText.Read("Aa\n-\nB").Game.Board;
        var (classic, jumping, free) = (board[new(0, 0, 0, 0)]!, board[new(1, 0, 0, 0)]!, board[new(0, 0, 1, 0)]!);

        // A covered classic tile gets the midpoint between white and `BlockedColor`: (1 + 0.5) / 2
        // = 0.75, alpha included. The teleporting tile takes its own blocked colour unmixed.
        Assert.Equal(new(0.75f, 0.75f, 0.75f, 0.75f), colors.GetColor(classic));
        Assert.Equal(new(0.1f, 0.2f, 0.3f, 0.5f), colors.GetColor(jumping));
        Assert.Equal(Color.White, colors.GetColor(free));

        free.IsDarkened = true;
        Assert.Equal(Color.Black, colors.GetColor(free));
        // The tile is still darkened here, so the magic match flag has to win over darkening.
        free.IsMovedByMagicMatch = true;
        Assert.Equal(Color.White, colors.GetColor(free));
    }
}
