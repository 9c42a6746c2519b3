using ONYR.Engine;
using YamlDotNet.Serialization;
using YamlDotNet.Serialization.NamingConventions;

namespace ONYR.Content.Art;

/// <summary>Reads what people wrote about how things look.</summary>
public static class Sketches
{
    private static readonly IDeserializer Reader = new DeserializerBuilder()
        .WithNamingConvention(CamelCaseNamingConvention.Instance).WithCaseInsensitivePropertyMatching().Build();

    public static T Read<T>(string file) => Reader.Deserialize<T>(SourceText.Read(file));
}
