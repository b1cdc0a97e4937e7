/*
 * Compares the picture files with the pictures that the game refers to. Names lists a folder in
 * the form that sprites use, with the path but without the extension, so that both sides can be
 * compared as text. Tiles and landmarks are checked in both directions, while static sprites and
 * backgrounds are only checked for missing files.
 */
using System.Reflection;
using Engine;
using Newtonsoft.Json;

namespace Tiles.Tests;

public class PicturesTests
{
    [Fact]
    public void Every_tile_picture_is_in_use_and_no_used_one_is_missing()
    {
        var used = TileArt.Icons.Append(new TileTransformBoosterIconData().Icon).Select(icon => icon.Name);

        // The icons are not made distinct, so two that share a picture fail just as a missing or a
        // spare file does.
        Assert.Equal(Names("art/tiles"), used.Order());
    }

    [Fact]
    public void Every_landmark_stands_somewhere_on_the_map_and_no_used_one_is_missing()
    {
        var scenery = BuiltInThemes.All.FallbackThemeAssets.Select(place => place.SegmentPrefab!.Sample).ToList();
        // Landmarks stand either directly in a map segment or in one of its layers, so both are
        // gathered. The same one may stand in several places, which is why repeats are dropped
        // before the comparison.
        var used = scenery.SelectMany(segment => segment.MapSegmentElements)
            .Concat(scenery.SelectMany(segment => segment.Layers).SelectMany(layer => layer.Elements).Select(thing => thing.Sample))
            .Select(thing => thing.Picture!.Sprite!.Name)
            .Where(name => name.StartsWith("art/landmarks", StringComparison.Ordinal));

        Assert.Equal(Names("art/landmarks"), used.Distinct().Order());
    }

    [Fact]
    public void Every_picture_that_the_game_draws_is_there()
    {
        const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        // Reflection finds the static sprite fields of the whole assembly, so a new one is checked
        // without being listed here. Open generic types are left out, since their static fields
        // have no value to read.
        var drawn = typeof(TileArt).Assembly.GetTypes()
            .Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(Static))
            .Where(field => field.FieldType == typeof(Sprite))
            .Select(field => ((Sprite)field.GetValue(null)!).Name)
            .ToHashSet();

        // If the search found no field at all, the next check would pass without testing anything.
        Assert.NotEmpty(drawn);
        Assert.Equal([], drawn.Where(name => !ContentFiles.Has($"{name}.svg")));
    }

    /// <summary>Places are told apart by their theme.</summary>
    [Fact]
    public void Every_chapter_shows_a_place_of_its_own()
    {
        var chapters = JsonConvert.DeserializeObject<TileGameChaptersConfig>(ContentFiles.Read("BuiltInLevels/config.json"))!.Chapters!;
        var places = chapters.Select(chapter => chapter.Config!.Theme!).ToList();

        Assert.Distinct(places);
        // The first set is the larger one: each place needs both its game and its thumb picture,
        // but further backgrounds may exist.
        Assert.Subset(Names("art/backgrounds").ToHashSet(), places.SelectMany(place => new[] { $"art/backgrounds/game-{place}", $"art/backgrounds/thumb-{place}" }).ToHashSet());
    }

    static IEnumerable<string> Names(string folder) => ContentFiles.Find(folder, "*.svg").Select(file => $"{folder}/{Path.GetFileNameWithoutExtension(file)}").Order();
}
