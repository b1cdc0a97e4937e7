/*
 * Builds each SVG scene of a folder into a file of the same name that needs no other pictures.
 * Build replaces image elements by groups with the content of the files they name, which LoadPiece
 * reads and Place positions. Definitions are gathered once per file at the top of the scene, under
 * names made distinct by a prefix.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Pictures;

/// <summary>Makes scenes self-contained: the pictures that their image elements name become part of them.</summary>
static class SceneBuilder
{
    static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    public static int WriteAll(string scenes, string output)
    {
        Directory.CreateDirectory(output);
        foreach (var scene in Directory.EnumerateFiles(scenes, "*.svg"))
            File.WriteAllText(Path.Combine(output, Path.GetFileName(scene)), Build(scene) + "\n");
        return 0;
    }

    static XElement Build(string scene)
    {
        var root = XElement.Load(scene);
        var pieces = new Dictionary<string, XElement>();
        // The list is needed because the loop replaces elements of the tree it would otherwise be
        // walking.
        foreach (var image in root.Descendants(Svg + "image").ToList())
        {
            // The href counts from the scene's own folder.
            var file = Path.Combine(Path.GetDirectoryName(scene)!, image.Attribute("href")!.Value);
            // A file used by several images is loaded once, so its definitions come in once too.
            if (!pieces.TryGetValue(file, out var piece))
                pieces[file] = piece = LoadPiece(file);
            image.ReplaceWith(Place(piece, image));
        }

        // Copies only the definitions directly under the root of each piece, the same ones that
        // Place leaves out.
        root.AddFirst(new XElement(Svg + "defs", pieces.Values.Elements(Svg + "defs").Nodes()));
        return root;
    }

    /// <summary>Names in a piece begin with its file's name, so that pieces do not take each other's colours.</summary>
    static XElement LoadPiece(string file)
    {
        var piece = XElement.Load(file);
        var prefix = Path.GetFileNameWithoutExtension(file) + "-";
        piece.DescendantNodes().OfType<XComment>().Remove();
        // For leaf.svg the id "a" becomes "leaf-a", "#a" in an href "#leaf-a" and "url(#a)"
        // "url(#leaf-a)". Ids and references must change alike, or the links break.
        foreach (var attribute in piece.Descendants().Attributes())
            attribute.Value = attribute.Name.LocalName switch
            {
                "id" => prefix + attribute.Value,
                "href" => attribute.Value.Replace("#", "#" + prefix),
                _ => attribute.Value.Replace("url(#", "url(#" + prefix),
            };
        return piece;
    }

    /// <summary>An image has the place, the height and the looks; its width follows from the piece.</summary>
    static XElement Place(XElement piece, XElement image)
    {
        // The fourth number of the viewBox is the height, so the numbers must be parted by single
        // spaces.
        var height = double.Parse(piece.Attribute("viewBox")!.Value.Split(' ')[3], CultureInfo.InvariantCulture);
        // A piece 200 high in an image of height 50 is scaled by 0.25; without a height it keeps
        // its size.
        var scale = Number(image, "height", height) / height;
        var place = FormattableString.Invariant($"translate({Number(image, "x")} {Number(image, "y")}) scale({scale:0.###})");
        // SVG applies transforms from right to left: the piece is scaled, moved, then put through
        // the image's own transform. XElement copies children that already have a parent, so the
        // piece can be placed again.
        return new XElement(
            Svg + "g",
            new XAttribute("transform", $"{image.Attribute("transform")?.Value} {place}".Trim()),
            image.Attributes().Where(attribute => attribute.Name.LocalName is not ("href" or "x" or "y" or "height" or "transform")),
            piece.Elements().Where(element => element.Name != Svg + "defs"));
    }

    static double Number(XElement element, string name, double otherwise = 0) =>
        element.Attribute(name) is { } attribute ? double.Parse(attribute.Value, CultureInfo.InvariantCulture) : otherwise;
}
