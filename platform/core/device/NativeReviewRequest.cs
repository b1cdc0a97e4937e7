namespace Halvark;

public static class NativeReviewRequest
{
    /// <summary>Lets the store ask the player for a review, where there is one.</summary>
    public static void RequestReview() => Plugins.Call("com.halvark.inappreview.InAppReview", "RequestReview");
}
