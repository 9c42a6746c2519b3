namespace ONYR.UI.FirstLoading;

/// <summary>Gives players what they need before they can play, and leads them into the game.</summary>
public sealed class AppFirstLoadingScreen : ScreenBase
{
    /// <summary>Where the road ends as long as there is no home.</summary>
    [Authored] public SceneObject EndOfRoad { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter) => null;
    protected override Task? OnScreenInactive(ScreenParameter? parameter) => null;

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        StartRoutine(CreateUpdateTask());
        return null;
    }

    private Task CreateUpdateTask() => new(Steps());

    private IEnumerator Steps()
    {
        while (NavigationHelper.IsSceneTransition()) yield return null;
        var player = UserData.Player;
        if (SystemInitializer.HasCreateUserFlag())
        {
            var create = UserApiClient.CreateUser(null);
            yield return create;
            if (!create.Succeeded) yield break;
            SystemInitializer.SetCreateUserFlag(false);
        }
        yield return OtherApiClient.GetConstData(OnyrConst.Setup);
        yield return OtherApiClient.GetNGWordList(answer => UserData.NGWords = answer.ngword_list ?? []);
        yield return TutorialApiClient.GetTutorialList(answer => UserData.TutorialList = [.. answer.tutorial_list ?? []]);
        yield return UserApiClient.GetUserData(answer => player.Status = answer.user_data);
        yield return UnitApiClient.GetUserUnitList(answer => player.UnitDataList = [.. answer.user_unit_list ?? []]);
        yield return WeaponApiClient.GetUserWeaponList(answer => player.WeaponDataList = [.. answer.user_weapon_list ?? []]);
        yield return DeckApiClient.GetDeckList(answer => player.DeckDataList = [.. answer.deck_list ?? []]);
        player.CacheClientUnitData(true);
        player.CacheClientWeaponData(true);
        player.CacheClientDeckData(true);
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE, new SceneParameterBase { isSafeParge = true });
    }

    [Callable]
    public void OnClickBackToTitle() => NavigationHelper.GoToScene(SceneType.TITLE_SCENE, new SceneParameterBase { isEnableTips = false });
}
