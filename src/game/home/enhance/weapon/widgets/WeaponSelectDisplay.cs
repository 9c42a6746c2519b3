namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Numbered frames that lie over the chosen icons of a list.</summary>
public sealed class WeaponSelectDisplay : ComponentBase
{
    private readonly List<SceneObject> marks = [];

    /// <summary>The first frame, with its number below it. The others are copies.</summary>
    [Authored] private SceneObject FirstMark { get; set; } = null!;

    public void Setup(int countMax)
    {
        Release();
        for (var i = 0; i < countMax; i++)
        {
            marks.Add(i == 0 ? FirstMark : Util.Instantiate(FirstMark, SceneObject));
            marks[i].GetComponentInChildren<Label>(includeInactive: true)!.Text = $"{i + 1}";
        }
        ResetDisplay();
    }

    public void SetDisplay(int idx, Transform? target)
    {
        if (idx >= marks.Count) return;
        marks[idx].SetActive(target is not null);
        if (target is not null) marks[idx].Transform.Position = target.Position;
    }

    public void ResetDisplay() => marks.ForEach(mark => mark.SetActive(false));

    public void Release()
    {
        ResetDisplay();
        Destroy(marks.Skip(1));
        marks.Clear();
    }
}
