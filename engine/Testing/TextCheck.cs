namespace Engine;

/// <summary>Finds texts that a player cannot read well.</summary>
public static class TextCheck
{
    /// <summary>Those that run over their place although they shrink as far as they may.</summary>
    public static IEnumerable<string> FindTooLong(SceneObject tree) => tree.Below<Label>().Where(label => !HasRoom(label)).Select(label => label.Text);

    static bool HasRoom(Label label)
    {
        var room = label.Object.Box.Rect.Size;
        if (!label.Wraps) return label.Min.X <= room.X + 0.5f && HasRoomInRow(label.Object);
        var size = label.Size;
        label.Size = label.MinSize ?? size;
        var height = label.Preferred.Y;
        label.Size = size;
        return height <= room.Y + 0.5f;
    }

    /// <summary>A row that is too short gives its parts what they need at least, and they run over its ends.</summary>
    static bool HasRoomInRow(SceneObject part) =>
        part.Parent is not { } parent || parent.Get<Row>() is not { SizesChildren: true } row || row.Wish.Min <= parent.Box.Rect.Width + 0.5f;
}
