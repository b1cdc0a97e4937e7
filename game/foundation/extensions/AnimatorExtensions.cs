using Engine;

namespace Tiles;

public static class AnimatorExtensions
{
    const double SecondsBetweenLooks = 0.1;

    /// <summary>Ends when the animator is in the state or has passed it, or is cancelled when the animator is gone.</summary>
    public static async Task WaitForState(this Animator animator, int stateHash, int layerIndex = 0)
    {
        var visits = animator.Visits(stateHash, layerIndex);
        do
        {
            await Wait.Seconds(SecondsBetweenLooks);
            if (!animator.Exists()) throw new OperationCanceledException();
        }
        while (animator.Current(layerIndex).NameHash != stateHash && animator.Visits(stateHash, layerIndex) == visits);
    }
}
