using ONYR.Presentation;

namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A unit at full size: its moving figure where it has one, otherwise its picture.</summary>
public partial class UnitViewModeController : ComponentBase
{
    private Routine? loading;

    [Authored] private TextureLoader UnitTextureLoader { get; set; } = null!;
    [Authored] private SpectacleLoader SpectacleLoader { get; set; } = null!;

    public void Setup(int unitId)
    {
        Release();
        loading = StartRoutine(Load());

        IEnumerator Load()
        {
            using var block = CommonUI.BlockInput();
            yield return SetupAsync(unitId);
        }
    }

    public IEnumerator SetupAsync(int unitId)
    {
        if (MasterData.Unit.Values.FirstOrDefault(row => row.unit_id == unitId) is not { pose_animation_flag: true })
        {
            yield return UnitTextureLoader.LoadAsync(ImageResourceSetting.Unit.GetUnitViewModeTextureName(unitId));
            yield break;
        }
        yield return SpectacleLoader.LoadAsync(unitId, viewType: SpectacleViewType.UNIT_DETAIL);
        if (SpectacleLoader.SpectacleController is not SpectacleController figure) yield break;
        var body = figure.SkeletonAnimation.SceneObject;
        if (body.GetComponent<SkeletalDepthOnWidget>() is not SkeletalDepthOnWidget depth)
            depth = body.AddComponent<SkeletalDepthOnWidget>();
        (depth.depth, depth.update) = (GetComponentInParent<Panel>()!.Depth + 1, true);
    }

    public void Release()
    {
        loading?.Stop();
        UnitTextureLoader.Release();
        if (SpectacleLoader.SpectacleController is not SpectacleController figure || !figure.Exists()) return;
        figure.Release();
        figure.SceneObject.Destroy();
    }
}

/// <summary>The same view as an object of its own, for screens whose template has no place for it. At present none has one.</summary>
public sealed class SkeletalDataDisplay : UnitViewModeController;
