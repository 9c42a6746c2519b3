/*
 * Builds each answer afresh from Owned.Materials and stores nothing itself.
 */
namespace ONYR.Server.Controllers;

/// <summary>The player's materials.</summary>
public sealed class ItemController : Controller
{
    public GetMaterialItemListResponseData GetMaterialItemList() => new() { material_item_list = Owned.Materials() };
}
