namespace Widget.Extensions;

/// <summary>Centres a scroll view on one of its children and lets a routine wait until it has come to rest.</summary>
public sealed class UICenterOnChildAsync : ComponentBase
{
    public Task CenterOn(SceneObject target) => new(Centre(target));

    private IEnumerator Centre(SceneObject target)
    {
        var centre = GetComponent<CentreOnChild>()!;
        centre.CentreOn(target);
        do yield return null;
        while (centre.View is ScrollView { IsSpringing: true });
    }
}
