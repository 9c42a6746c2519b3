using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>What the pages promise to those who look for something in the source.</summary>
public sealed partial class SourceTests
{
    /// <summary>The types of a file, which begin in the first column, or in the fifth within a namespace.</summary>
    [GeneratedRegex(@"^(?:    )?(?:[a-z]+ )*(?:class|struct|interface|enum|record|delegate [\w<>\[\]?., ]+?) (?!class|struct)(\w+)",
        RegexOptions.Multiline)]
    private static partial Regex Type();

    [Fact]
    public void A_file_is_called_like_its_type_or_holds_a_family_with_a_plural_name()
    {
        var misnamed =
            from file in Directory.EnumerateFiles(Repository.Path("src"), "*.cs", SearchOption.AllDirectories)
            where !file.Contains("/obj/") && !file.Contains("/bin/")
            let name = Path.GetFileName(file).Split('.')[0]
            let types = Type().Matches(File.ReadAllText(file)).Select(type => type.Groups[1].Value).ToList()
            where types.Count > 0 && !name.EndsWith('s') && !types.Contains(name)
            select $"{file} has {string.Join(", ", types)}";
        Assert.Empty(misnamed);
    }
}
