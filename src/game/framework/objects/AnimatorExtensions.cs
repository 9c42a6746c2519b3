namespace Engine.Extensions;

public static class AnimatorExtensions
{
    /// <summary>Jumps to a part of the current state, to its end for whole numbers.</summary>
    public static void Skip(this Animator self, double skipTime = 1) =>
        self.PlayCurrent(skipTime % 1 > 0 ? (float)(skipTime % 1) : 1);

    /// <summary>Ends with the current state.</summary>
    public static IEnumerator WaitForAnimation(this Animator self)
    {
        yield return Wait.While(() => self.Exists() && self.Current().NormalisedTime < 1);
    }
}
