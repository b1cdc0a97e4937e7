namespace Engine;

public static class VisualTweens
{
    public static Tween FadeTo(this Visual visual, float alpha, float seconds) => throw new NotImplementedException();

    public static Tween ColorTo(this Visual visual, Color color, float seconds) => throw new NotImplementedException();

    public static Tween FillTo(this Image image, float fill, float seconds) => throw new NotImplementedException();
}
