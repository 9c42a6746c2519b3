/*
 * Tells whether the import version is 1, the value AddImportDataOnyr sets.
 */
namespace ONYR.UI.Scenes.Novel;

public partial class NovelImportScenarios
{
    public bool CheckVersion() => ImportVersion == 1;
}
