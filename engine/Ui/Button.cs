namespace Engine;

public class Button : Control
{
    public Action? Clicked { get; set; }
}
