namespace ONYR.UI.Utility.Battle;

/// <summary>Keeps an object turned towards the main camera, and rests while nobody sees it.</summary>
public sealed class BillboardController : Component
{
    private Camera? camera;

    /// <summary>Being seen or not no longer switches it.</summary>
    [Authored] public bool CancelBillboardSwitch { get; set; }

    protected override void Started() => Setup();

    public void Setup()
    {
        camera = Camera.Main;
        if (camera.Exists()) return;
        Debug.Log("メインカメラが設定されていません");
        (CancelBillboardSwitch, Enabled) = (true, false);
    }

    protected override void Frame()
    {
        if (camera.Exists()) Transform.Rotation = Maths.LookRotation(-camera.Transform.Forward, camera.Transform.Up);
    }

    protected override void BecameVisible() => Switch(true);

    protected override void BecameInvisible() => Switch(false);

    private void Switch(bool isOn)
    {
        if (!CancelBillboardSwitch) Enabled = isOn;
    }
}
