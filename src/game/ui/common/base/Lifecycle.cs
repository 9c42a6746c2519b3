namespace ONYR.UI.Common.Base;

/// <summary>What scenes, screens and windows do around the hooks of those that derive from them.</summary>
internal static class Lifecycle
{
    /// <summary>One task after the other. A hook that has nothing to wait for gives none, and adds no step.</summary>
    public static Task Chain(params IEnumerable<Task?> steps)
    {
        var chain = Task.Empty();
        foreach (var step in steps)
            if (step is not null) chain = chain.Then(() => step);
        return chain;
    }

    public static Task WaitForLoaders() => new(LoaderBase.WaitLoadingAsync());

    /// <summary>When the work fails, the player is told and decides whether it is done again.</summary>
    public static Task Retry(Func<Task?> work) =>
        Task.CreatePromptRetryTask(() => Task.Empty().Then(work), CommonErrorManager.Instance.OnTaskError);

    /// <summary>Both count how often the player has tried again.</summary>
    public static void ResetErrorStatus()
    {
        CommonErrorManager.ResetErrorStatus();
        BigBattleErrorManager.ResetErrorStatus();
    }
}
