using ONYR.Content.Build;
using ONYR.Engine;
using YamlDotNet.Core;
using YamlDotNet.Serialization;
using YamlDotNet.Serialization.NamingConventions;

namespace ONYR.Content.Art;

/// <summary>Reads what people wrote about how things look.</summary>
public static class Sketches
{
    private static readonly IDeserializer Reader = new DeserializerBuilder()
        .WithNamingConvention(CamelCaseNamingConvention.Instance).WithCaseInsensitivePropertyMatching().Build();

    public static T Read<T>(string file)
    {
        var (text, problems) = (SourceText.Read(file), new ContentProblems());
        // The reader would take the last of two entries with the same name.
        YamlFile.Read(text, file, problems);
        if (problems.Count > 0) throw new SourceException(problems[0]);
        try { return Reader.Deserialize<T>(text); }
        catch (YamlException e) { throw new SourceException(file, (int)e.Start.Line, YamlFile.Explain(e)); }
    }
}
