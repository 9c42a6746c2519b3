using ONYR.Libraries.CommonError;
using ONYR.UI.Common.Maintenance;

namespace ONYR.Assets;

/// <summary>
/// Makes what many screens share, by the loader of its group. A template is called like its component, so that
/// <c>ObjectFactory.Icon.Create&lt;UnitIcon&gt;(parent)</c> is all that a new kind of icon needs.
/// </summary>
public static class ObjectFactory
{
    /// <summary>Icons of units, weapons and goods.</summary>
    public static class Icon
    {
        public const string GROUP_NAME = "Icon";

        public static T? Create<T>(SceneObject parent) where T : Component =>
            ObjectLoader.Instantiate<T>(GROUP_NAME, typeof(T).Name, parent);

        public static UnitIcon? CreateUnitIcon(SceneObject parent) => Create<UnitIcon>(parent);
        public static UnitIconExtension? CreateUnitIconExtension(SceneObject parent) => Create<UnitIconExtension>(parent);
        public static WeaponIcon? CreateWeaponIcon(SceneObject parent) => Create<WeaponIcon>(parent);
        public static WeaponIconExtension? CreateWeaponIconExtension(SceneObject parent) => Create<WeaponIconExtension>(parent);
        public static SkillIcon? CreateSkillIcon(SceneObject parent) => Create<SkillIcon>(parent);
        public static SkillIconExtension? CreateSkillIconExtension(SceneObject parent) => Create<SkillIconExtension>(parent);
        public static MaterialItemIcon? CreateMaterialItemIcon(SceneObject parent) => Create<MaterialItemIcon>(parent);
        public static MoneyIcon? CreateMoneyIcon(SceneObject parent) => Create<MoneyIcon>(parent);
        public static CoinIcon? CreateCoinIcon(SceneObject parent) => Create<CoinIcon>(parent);
        public static DropInfoIcon? CreateDropInfoIcon(SceneObject parent) => Create<DropInfoIcon>(parent);
        public static EnemyIcon? CreateEnemyIcon(SceneObject parent) => Create<EnemyIcon>(parent);
        public static GoodsIcon? CreateGoodsIcon(SceneObject parent) => Create<GoodsIcon>(parent);
        public static SceneObject? CreateMaintenanceIcon(SceneObject parent) =>
            ObjectLoader.Instantiate(GROUP_NAME, "MaintenanceIcon", parent);
    }

    /// <summary>Cursors and list rows of the home screens.</summary>
    public static class Myroom
    {
        public const string GROUP_NAME = "Myroom";

        /// <summary>Cursors of several looks share a component; they name their template.</summary>
        public static T? Create<T>(SceneObject parent, string? template = null) where T : Component =>
            ObjectLoader.Instantiate<T>(GROUP_NAME, template ?? typeof(T).Name, parent);

        public static MyroomNumberIcon? CreateMyroomNumberIcon(SceneObject parent) => Create<MyroomNumberIcon>(parent);
        public static SkeletalDataDisplay? CreateSkeletalDataDisplay(SceneObject parent) => Create<SkeletalDataDisplay>(parent);
        public static UserDataDisplayItem? CreateUserDataDisplayItem(SceneObject parent) => Create<UserDataDisplayItem>(parent);
        public static UserListPageView? CreateUserListPageView(SceneObject parent) => Create<UserListPageView>(parent);
        public static RescueRequestListItem? CreateRescueRequestListItem(SceneObject parent) => Create<RescueRequestListItem>(parent);
        public static MyroomIconSelectCursor? CreateMyroomIconSelectCursor(SceneObject parent) => Create<MyroomIconSelectCursor>(parent);
        public static MyroomIconSelectCursor? CreateWeaponIconRedCursor(SceneObject parent) =>
            Create<MyroomIconSelectCursor>(parent, "WeaponIconSelectCursorRed");
        public static MyroomIconSelectCursor? CreateWeaponIconYellowCursor(SceneObject parent) =>
            Create<MyroomIconSelectCursor>(parent, "WeaponIconSelectCursorYellow");
        public static MyroomIconSelectCursor? CreateUnitIconSelectCursor(SceneObject parent) =>
            Create<MyroomIconSelectCursor>(parent, "UnitIconSelectCursor");
        public static MyroomIconSelectCursor? CreateUnitIconWhiteCursor(SceneObject parent) =>
            Create<MyroomIconSelectCursor>(parent, "UnitIconSelectWhiteCursor");
        public static MyroomIconSelectCursor? CreateUnitIconRedCursor(SceneObject parent) => CreateUnitIconSelectCursor(parent);
    }

    public static class Pager
    {
        public const string GROUP_NAME = "Pager";

        public static PagePositionAnnounceItem? CreatePageAnnounceItem(SceneObject parent) =>
            ObjectLoader.Instantiate<PagePositionAnnounceItem>(GROUP_NAME, nameof(PagePositionAnnounceItem), parent);
    }

    public static class Window
    {
        public const string GROUP_NAME = "Window";

        public static T? Create<T>(SceneObject parent) where T : Component =>
            ObjectLoader.Instantiate<T>(GROUP_NAME, typeof(T).Name, parent);

        public static BackgroundWindow? CreateBackgroundWindow(SceneObject parent) => Create<BackgroundWindow>(parent);
        public static AppQuitWindow? CreateAppQuitWindow(SceneObject parent) => Create<AppQuitWindow>(parent);
        public static LoadingWindow? CreateLoadingWindow(SceneObject parent) => Create<LoadingWindow>(parent);
        public static ErrorWindow? CreateErrorWindow(SceneObject parent) => Create<ErrorWindow>(parent);
        public static RestrictionWindow? CreateRestrictionWindow(SceneObject parent) => Create<RestrictionWindow>(parent);
        public static AppDataUpdateWindow? CreateAppDataUpdateWindow(SceneObject parent) => Create<AppDataUpdateWindow>(parent);
        public static ShortageDiskSpaceWindow? CreateShortageDiskSpaceWindow(SceneObject parent) =>
            Create<ShortageDiskSpaceWindow>(parent);
        public static ForceUpdateWindow? CreateForceUpdateWindow(SceneObject parent) => Create<ForceUpdateWindow>(parent);
        public static ResourceUpdateWindow? CreateResourceUpdateWindow(SceneObject parent) => Create<ResourceUpdateWindow>(parent);
        public static TutorialGuideWindow? CreateTutorialGuideWindow(SceneObject parent) => Create<TutorialGuideWindow>(parent);
        public static TutorialUnlockWindow? CreateTutorialUnlockWindow(SceneObject parent) => Create<TutorialUnlockWindow>(parent);
        public static DateChangeWindow? CreateDateChangeWindow(SceneObject parent) => Create<DateChangeWindow>(parent);

        public static MaintenanceDisplayController? CreateEmergencyMaintenanceWindow(SceneObject parent) =>
            ObjectLoader.Instantiate<MaintenanceDisplayController>(GROUP_NAME, "EmergencyMaintenanceWindow", parent);

        /// <summary>The one of its kind, made hidden at the first call and kept for the run; none without the common UI.</summary>
        public static T? Single<T>() where T : Component
        {
            var kept = World.State<Kept<T>>();
            if (!kept.Window.Exists() && CommonUI.WindowRootTransform is SceneObject root && (kept.Window = Create<T>(root)) is T made)
                made.SceneObject.SetActive(false);
            return kept.Window;
        }

        private sealed class Kept<T> { public T? Window; }
    }
}
