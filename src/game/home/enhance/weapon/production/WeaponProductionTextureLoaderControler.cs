/*
 * Loads the pictures of weapons and items by name and hands each texture to a callback, which puts
 * it into a slot. The loads share one loader, and each switches it off at its end, so one must be
 * finished before the next begins.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

/// <summary>Loads the pictures that go into a production's slots.</summary>
public sealed class WeaponProductionTextureLoaderControler : ComponentBase
{
    [Authored] public TextureLoader BaseWeaponTextureLoader { get; private set; } = null!;

    /// <summary>The loader itself shows nothing.</summary>
    public static Task LoadTexture(TextureLoader loader, string name, Action<Texture?> callback)
    {
        return new(Load());

        IEnumerator Load()
        {
            loader.IsActive = true;
            yield return loader.LoadAsync(name, shown => callback(shown.Texture));
            loader.IsActive = false;
        }
    }

    /// <summary>
    /// Reads the kind of weapon from the player's data at the call, so the picture shows the weapon
    /// as it is after the operation.
    /// </summary>
    public Task LoadUserWeapon(int userWeaponId, Action<Texture?> callback) =>
        LoadWeapon(UserData.Player.GetWeaponData(userWeaponId)!.weapon_id, callback);

    public Task LoadWeapon(int weaponId, Action<Texture?> callback) =>
        LoadTexture(BaseWeaponTextureLoader, ImageResourceSetting.Weapon.GetWeaponLargeTextureName(weaponId), callback);

    public Task LoadItem(int itemId, Action<Texture?> callback) =>
        LoadTexture(BaseWeaponTextureLoader, ImageResourceSetting.Goods.GetItemDetailImageName(itemId), callback);

    /// <summary>
    /// The screen calls this after the animators that show the textures have been released.
    /// </summary>
    public void Release() => BaseWeaponTextureLoader.Release();
}
