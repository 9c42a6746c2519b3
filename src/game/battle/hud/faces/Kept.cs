/*
 * Exposes the manager's cached face textures by name, for reading only.
 */
namespace ONYR.UI.Utility.Battle;

public partial class FacialExpressionChangeManager
{
    public IReadOnlyDictionary<string, IconTextureLoadData> IconTextureLoadDictionary => faces.Entries;
}
