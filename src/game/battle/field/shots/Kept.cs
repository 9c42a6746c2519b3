/*
 * Starts the generator's loading routines for callers that don't wait for a result;
 * SetObjectResourceCache starts one only if copies reports that the name needs caching.
 */
namespace ONYR.UI.Utility.Battle;

public partial class OccurObjectGenerator
{
    public void GetResource(string resourceName) => StartRoutine(GetResourceAsync(resourceName, null));

    public void GetObject(string resourceName, Vector3 position, Quaternion rotation, bool isCache = false) =>
        StartRoutine(GetObjectAsync(resourceName, position, rotation, null, isCache));

    public void SetObjectResourceCache(string resourceName)
    {
        if (copies.NeedsCaching(resourceName)) StartRoutine(copies.Caching(resourceName, GetResourceAsync(resourceName, null)));
    }
}
