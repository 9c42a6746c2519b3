/*
 * Shows one stamp's picture, with its name until that has loaded, and reports the stamp's id when
 * tapped.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A stamp on the palette.</summary>
public sealed class StampTextureButton : ComponentBase
{
    private MasterStampData? stamp;

    [Authored] private TextureLoader Picture { get; set; } = null!;
    /// <summary>Stands in until the picture has come, which has the same words on it.</summary>
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Button Button { get; set; } = null!;

    public Action<int>? OnSelectStamp { get; set; }

    public bool IsLoading => Picture.IsLoading;

    public void Setup(MasterStampData stampData)
    {
        // The same stamp again keeps its picture, so reopening or refilling the palette does not
        // load it anew.
        if (stamp?.stamp_id == stampData.stamp_id) return;
        Release();
        (stamp, NameLabel.Text, NameLabel.Enabled) = (stampData, stampData.name, true);
        Name = $"Stamp{stampData.stamp_id}";
        // The name gives way if the picture is in use by the time this runs, and otherwise stays.
        WantedPicture.Show(Picture, ImageResourceSetting.Battle.GetStampTextureName(stampData.stamp_id), () =>
            NameLabel.Enabled = !Picture.IsUsed);
    }

    public void SetStampInputEnable(bool isEnable) => Button.Enabled = isEnable;

    public void Release()
    {
        WantedPicture.Release(Picture);
        // Lets a later Setup with the same stamp load again, and makes taps do nothing until then.
        stamp = null;
    }

    [Callable]
    public void OnClickStamp()
    {
        if (stamp is not null) OnSelectStamp?.Invoke(stamp.stamp_id);
    }
}
