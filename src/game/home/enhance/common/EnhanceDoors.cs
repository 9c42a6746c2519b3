namespace ONYR.UI.Scenes.Myroom;

/// <summary>The ways into unit enhancement and the weapon workshop. The first visit to each begins with a story.</summary>
public static class EnhanceDoors
{
    public static void GoToUnitTop()
    {
        if (!PlaysStory<UnitTopMenuScreen>(TutorialConst.ScreenTutorialCategory.UNIT))
            NavigationHelper.GoToScreenWithCleanCache<UnitTopMenuScreen>(
                new UnitTopMenuScreenParameter { isEnableFade = true, isEnableTips = false });
    }

    /// <summary>From another menu with a fade; back from one of the workshop's own screens without.</summary>
    public static void GoToWeaponTop(bool isBack = false)
    {
        if (PlaysStory<WeaponTopScreen>(TutorialConst.ScreenTutorialCategory.WEAPON)) return;
        NavigationHelper.GoToScreenWithCleanCache<WeaponTopScreen>(new MyroomScreenParameter
        {
            isEnableFade = !isBack,
            isEnableTips = false,
            transitionType = isBack ? ScreenParameterBase.ScreenTransitionType.BACK : default,
        });
    }

    public static void GoToBuildup(UserUnitData unit) => NavigationHelper.GoToScreenWithCleanCache<UnitBuildupConfirmScreen>(
        new UnitBuildupConfirmScreenParameter
        {
            selectUserUnit = unit,
            isEnableFade = true,
            isEnableTips = false,
            isLoadBgTexture = true,
        });

    public static void GoToBuildup(UserWeaponData weapon) => NavigationHelper.GoToScreenWithCleanCache<WeaponBuildUpScreen>(
        new WeaponScreenParameter
        {
            UserWeaponId = weapon.user_weapon_id,
            windowType = WeaponBuildUpScreen.MATERIAL_SELECT,
            isEnableTips = false,
        });

    /// <summary>True when the menu's story is still due. It is played then, and ends on the menu.</summary>
    public static bool PlaysStory<TScreen>(TutorialConst.ScreenTutorialCategory category)
    {
        if (UserData.GetScreenTutorialData(category) is not { } due || InitialTutorial.MasterOf(due).tutorial_story_id == 0) return false;
        TutorialMyroomGuide.PlayTutorialStory(due, typeof(TScreen));
        return true;
    }
}
