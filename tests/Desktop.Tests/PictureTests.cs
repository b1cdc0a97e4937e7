/*
 * Reads the SVG files in the content folder beside the tests as XML and looks for what would make
 * them display wrongly. Faults yields one text for each problem and References finds the names
 * that an attribute points to. The tests expect empty lists, so a failure names the files
 * concerned.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Desktop.Tests;

public class PictureTests
{
    static readonly string Art = Path.Combine(AppContext.BaseDirectory, "content", "art");

    /// <summary>What a picture refers to must lie in its own file, and text would take a font that players may not have.</summary>
    [Fact]
    public void Pictures_are_self_contained()
    {
        var files = Directory.GetFiles(Art, "*.svg", SearchOption.AllDirectories);

        // Without this an empty folder would pass the test.
        Assert.NotEmpty(files);
        Assert.Empty(files.SelectMany(file => Faults(XElement.Load(file)).Select(fault => $"{Path.GetRelativePath(Art, file)}: {fault}")));
    }

    /// <summary>Otherwise they end in a hard edge on the land.</summary>
    [Fact]
    public void Shadows_on_the_map_lie_within_their_pictures()
    {
        // An ellipse counts as a shadow only if it is a direct child of the root; one inside a
        // group is not looked at. Parts 2 and 3 of the viewBox are its width and height.
        var shadows =
            from file in Directory.GetFiles(Path.Combine(Art, "landmarks"), "*.svg")
            let picture = XElement.Load(file)
            from shadow in picture.Elements().Where(element => element.Name.LocalName == "ellipse")
            select (Name: Path.GetFileName(file), Size: picture.Attribute("viewBox")!.Value.Split(' '), Shadow: shadow);

        Assert.NotEmpty(shadows);
        Assert.Empty(shadows.Where(item => !IsWithin(item.Shadow, "x", item.Size[2]) || !IsWithin(item.Shadow, "y", item.Size[3])).Select(item => item.Name));
    }

    /// <summary>
    /// The picture is taken to begin at 0. With a middle of 80 and a radius of 30 the ellipse
    /// reaches from 50 to 110, which fails for a size of 100.
    /// </summary>
    static bool IsWithin(XElement ellipse, string axis, string size)
    {
        var (middle, radius) = ((float)ellipse.Attribute($"c{axis}")!, (float)ellipse.Attribute($"r{axis}")!);
        return middle - radius >= 0 && middle + radius <= float.Parse(size, CultureInfo.InvariantCulture);
    }

    static IEnumerable<string> Faults(XElement picture)
    {
        // The four numbers must be separated by single spaces; with commas the viewBox counts as
        // missing.
        if (picture.Attribute("viewBox")?.Value.Split(' ').Length != 4)
            yield return "no viewBox";

        foreach (var element in picture.Descendants().Where(element => element.Name.LocalName is "text" or "image"))
            yield return $"has a {element.Name.LocalName} element";

        // Descendants leaves out the root, so an id on the svg element itself is not known here.
        var ids = picture.Descendants().Attributes("id").Select(id => id.Value).ToList();
        foreach (var twice in ids.GroupBy(id => id).Where(group => group.Count() > 1))
            yield return $"has two things named {twice.Key}";
        // Except also removes duplicates, so a missing name is reported once per picture.
        foreach (var missing in picture.Descendants().Attributes().SelectMany(References).Except(ids))
            yield return $"refers to {missing}, which it lacks";
    }

    /// <summary>
    /// Both "#a" in an href and "url(#a)" in another attribute give "a". The name of another file
    /// stays as it is, matches no id and is thus reported.
    /// </summary>
    static IEnumerable<string> References(XAttribute attribute) =>
        attribute.Name.LocalName == "href"
            ? [attribute.Value.TrimStart('#')]
            : Regex.Matches(attribute.Value, @"url\(#?([^)]*)\)").Select(match => match.Groups[1].Value);
}
