/*
 * Loads a unit's skeleton data and the placement settings, and shows the unit through one
 * controller that is created for the first figure and used again for later ones. LoadAsync waits
 * for all loads, checks what came, then places the figure, sets it up and reports it. Without
 * skeleton data or a controller it logs and stops, and onComplete is not called.
 */
using ONYR.Presentation;

namespace ONYR.Assets;

/// <summary>Shows the large moving figure of a unit in a menu.</summary>
public sealed class SpectacleLoader : LoaderBase
{
    /// <summary>None before the first figure has come.</summary>
    public SpectacleController? SpectacleController { get; private set; }

    public IEnumerator LoadAsync(int charaId, Action<SpectacleController>? onComplete = null, bool isAutoPlayIdleAnimation = true,
        SpectacleViewType viewType = SpectacleViewType.MYROOM)
    {
        SkeletonData? skeletonData = null;
        SpectacleController? template = null;
        SpectacleSetting? setting = null;
        // The loads run together and fill the locals above; one that brings nothing leaves its
        // local null for the checks below. Once a controller exists, an empty wait takes the place
        // of the template's load.
        yield return CommonUI.Instance.WhenAll(
            new Task(Load<SkeletonData>(null, ResourceSetting.Skeletal.SpectacleDataName(charaId), loaded => skeletonData = loaded)),
            new Task(SpectacleController.Exists() ? Wait.For(null) : Load<SpectacleController>(null,
                ResourceSetting.Template.Outgame.SpectacleControllerName(), loaded => template = loaded)),
            new Task(Load<SpectacleSetting>(null, ResourceSetting.Skeletal.SpectacleSettingDataName(), loaded => setting = loaded)));
        if (!skeletonData.Exists())
        {
            Debug.LogError("キャラクター立ち絵アニメーションのデータ取得に失敗しました。 charaId: " + charaId);
            yield break;
        }
        if (!SpectacleController.Exists())
        {
            if (!template.Exists())
            {
                Debug.LogError("キャラクター立ち絵アニメーションのコントローラ取得に失敗しました。");
                yield break;
            }
            SpectacleController = Util.Instantiate(template, SceneObject);
        }
        var controller = SpectacleController;
        // The controller may still hold the previous unit's skeleton, which has to go before Setup
        // brings the next.
        if (controller.SkeletonAnimation.Data.Exists()) controller.Release();
        SetupCharacterSetting(charaId, controller, viewType, setting);
        controller.Setup(skeletonData, charaId);
        if (isAutoPlayIdleAnimation) controller.PlayIdleAnimation();
        onComplete?.Invoke(controller);
    }

    private static void SetupCharacterSetting(int charaId, SpectacleController controller, SpectacleViewType viewType,
        SpectacleSetting? setting)
    {
        // Settings are not essential: this leaves only the placement out, and LoadAsync goes on to
        // show the figure.
        if (!setting.Exists())
        {
            Debug.LogError("キャラクター立ち絵アニメーションの設定データの取得に失敗しました。");
            return;
        }
        var place = setting.PlaceOf(charaId, viewType);
        if (place is null) Debug.LogError("キャラクター立ち絵アニメーションの配置データが設定されていません。 表示タイプ: " + viewType);
        else controller.SetCharacterTransform(place);
    }
}
