namespace ONYR.Assets;

/// <summary>
/// Makes what many screens share, by the loader of its group. A template is called like its component, so that
/// <c>ObjectFactory.Icon.Create&lt;UnitIcon&gt;(parent)</c> is all that a new kind of icon needs.
/// </summary>
public static partial class ObjectFactory
{
    /// <summary>Icons of units, weapons and goods.</summary>
    public static partial class Icon
    {
        public const string GROUP_NAME = "Icon";

        public static T? Create<T>(SceneObject parent) where T : Component =>
            ObjectLoader.Instantiate<T>(GROUP_NAME, typeof(T).Name, parent);

        public static UnitIcon? CreateUnitIcon(SceneObject parent) => Create<UnitIcon>(parent);
        public static UnitIconExtension? CreateUnitIconExtension(SceneObject parent) => Create<UnitIconExtension>(parent);
        public static WeaponIcon? CreateWeaponIcon(SceneObject parent) => Create<WeaponIcon>(parent);
        public static SkillIcon? CreateSkillIcon(SceneObject parent) => Create<SkillIcon>(parent);
        public static SkillIconExtension? CreateSkillIconExtension(SceneObject parent) => Create<SkillIconExtension>(parent);
        public static DropInfoIcon? CreateDropInfoIcon(SceneObject parent) => Create<DropInfoIcon>(parent);
    }

    /// <summary>Cursors and list rows of the home screens.</summary>
    public static partial class Myroom
    {
        public const string GROUP_NAME = "Myroom";

        /// <summary>Cursors of several looks share a component; they name their template.</summary>
        public static T? Create<T>(SceneObject parent, string? template = null) where T : Component =>
            ObjectLoader.Instantiate<T>(GROUP_NAME, template ?? typeof(T).Name, parent);
        public static UserDataDisplayItem? CreateUserDataDisplayItem(SceneObject parent) => Create<UserDataDisplayItem>(parent);
        public static MyroomIconSelectCursor? CreateWeaponIconRedCursor(SceneObject parent) =>
            Create<MyroomIconSelectCursor>(parent, "WeaponIconSelectCursorRed");
        public static MyroomIconSelectCursor? CreateUnitIconSelectCursor(SceneObject parent) =>
            Create<MyroomIconSelectCursor>(parent, "UnitIconSelectCursor");

        /// <summary>Units have one cursor for everything.</summary>
        public static MyroomIconSelectCursor? CreateUnitIconRedCursor(SceneObject parent) => CreateUnitIconSelectCursor(parent);
    }

    public static class Pager
    {
        public const string GROUP_NAME = "Pager";

        public static PagePositionAnnounceItem? CreatePageAnnounceItem(SceneObject parent) =>
            ObjectLoader.Instantiate<PagePositionAnnounceItem>(GROUP_NAME, nameof(PagePositionAnnounceItem), parent);
    }

    public static partial class Window
    {
        public const string GROUP_NAME = "Window";

        public static T? Create<T>(SceneObject parent) where T : Component =>
            ObjectLoader.Instantiate<T>(GROUP_NAME, typeof(T).Name, parent);

        public static BackgroundWindow? CreateBackgroundWindow(SceneObject parent) => Create<BackgroundWindow>(parent);
        public static TutorialGuideWindow? CreateTutorialGuideWindow(SceneObject parent) => Create<TutorialGuideWindow>(parent);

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
