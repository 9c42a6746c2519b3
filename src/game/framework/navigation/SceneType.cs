namespace Engine.Extensions;

/// <summary>
/// The game's scenes, and some of the developers' program. A scene's name is its value in Pascal case: TITLE_SCENE is "TitleScene".
/// There is no trial battle and no blank scene at present.
/// </summary>
public enum SceneType
{
    ENTRY_POINT_SCENE = 0,
    BOOT_STRAP_SCENE = 1,
    SAFE_PARGE_BRIDGE_SCENE = 2,
    APP_FIRST_LOADING_SCENE = 3,
    TITLE_SCENE = 4,
    MYROOM_SCENE = 5,
    BIG_BATTLE_ROOM_SCENE = 6,
    BIG_BATTLE_SCENE = 7,
    TRIAL_BATTLE_SCENE = 8,
    BIG_BATTLE_RESULT_SCENE = 9,
    NOVEL_SCENE = 10,
    NOVEL_TEST_PLAYBACK_SCENE = 11,
    BETWEEN_TRANSITION_BLANK_SCENE = 12,
    GACHA_PRODUCTION_DEBUG_SCENE = 13,
    VERSION_CHANGE_SCENE = 14,
    REPEAT_APP_INITIALIZE_SCENE = 15,
    BATTLE_CHARACTER_EDIT_SCENE = 16,
}
