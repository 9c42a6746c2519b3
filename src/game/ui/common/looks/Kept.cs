/*
 * Waits for the selected entry's font loader, then makes each loaded font the replacement of its
 * references; with nothing selected, the task is empty.
 */
namespace ONYR.UI.Common;

public partial class DynamicFontReplacer
{
    public Task ReplaceDynamicFontAsync() => selected is not { } fonts ? Task.Empty() : Task.Empty()
        .ContinueWith(() => fonts.FontLoader.LoadAsync())
        .ContinueWithTask(() =>
        {
            foreach (var font in fonts.DynamicFonts)
            {
                // A font that is missing or has no references is logged, and the loop goes on with
                // the next.
                if (fonts.FontLoader.GetFont(font.FontName) is Font loaded && font.FontRefs.Exists()) font.FontRefs.Replacement = loaded;
                else Debug.LogError("フォントデータの読み込みに失敗しました：" + font.FontName);
            }
            return null;
        });
}
