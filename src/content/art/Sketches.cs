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
        try { return Reader.Deserialize<T>(SourceText.Read(file)); }
        catch (YamlException e) { throw new SourceException(file, (int)e.Start.Line, YamlFile.Explain(e)); }
    }
}
