/*
 * Sends odd, oversized and incomplete requests to the server and checks the answer codes and the
 * saved data. The broadest test finds the actions by reflection, so a new controller method is
 * covered without a change here. Fill builds each request record from one of the fillings,
 * RawCaller posts the packed bytes, and Saved turns the database into a text that can be compared
 * before and after. Code 0 means that a request was accepted. The other tests send single chosen
 * bodies, names and headers.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Microsoft.Data.Sqlite;
using ONYR.Server.Protocol;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Network.WebAPI.Client;
using Xunit;

namespace ONYR.Tests;

/// <summary>Whatever is sent, the server neither fails nor lets anybody act as another player.</summary>
public sealed class NonsenseTests : IDisposable
{
    /// <summary>
    /// Non-public fields are included so that the ones behind properties are filled too. Reflection
    /// leaves out private fields of base types.
    /// </summary>
    private const BindingFlags AllFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// What stands in every number, text and list of a record. A list of -1 entries is missing.
    /// Two numbers are the ids of a stage and of a player.
    /// </summary>
    private sealed record Filling(int Number, string? Text, int Entries, bool HasEmptyEntries = false);

    /// <summary>
    /// An action without a parameter is tried with the first entry alone, so that one must stay in
    /// place. With HasEmptyEntries a list has its length but not its contents: two nulls for texts,
    /// two zeros for numbers.
    /// </summary>
    private static readonly Filling[] fillings =
    [
        new(0, null, -1), new(0, "", 0), new(1, "1", 1), new(1, "x", 2, HasEmptyEntries: true), new(2, "x", 2), new(3, "x", 1),
        new(-1, "\0", 1),
        new(int.MaxValue, new string('長', 5000), 3), new(int.MinValue, "../' OR 1=1 --", 1), new(10010110, " ", 1),
        new(100_000_001, "x", 1),
    ];

    private readonly ClientAndServer game = new(withBuiltContent: true);
    private readonly RawCaller caller;

    public NonsenseTests()
    {
        game.SignIn();
        caller = new(game.Server.Address);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void NoActionFails_AndARefusalChangesNothing()
    {
        // A method SetUserName in a MenuController becomes "menu/set_user_name". Inherited methods
        // are left out by DeclaredOnly, property accessors by IsSpecialName.
        var actions = (
            from type in typeof(Controller).Assembly.GetTypes()
            where type.IsSubclassOf(typeof(Controller))
            from method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            where !method.IsSpecialName
            select (Path: $"{Snake(type.Name[..^"Controller".Length])}/{Snake(method.Name)}", method)).ToList();
        var (faults, accepted) = (new List<string>(), 0);
        foreach (var (path, method) in actions)
        {
            // SingleOrDefault throws for two or more parameters, so an action may take one request
            // record at most.
            var type = method.GetParameters().SingleOrDefault()?.ParameterType;
            foreach (var filling in type is null ? fillings[..1] : fillings)
            {
                var body = type is null ? [0x80] : MsgPacker.ObjectPack.Pack(Fill(type, filling));
                // Read anew for each call, because accepted calls may change the data and only a
                // refusal has to leave it alone.
                var before = Saved();
                var code = method.IsDefined(typeof(OpenAttribute)) ? caller.PostAsStranger(path, body) : caller.Post(path, body);
                if (code == 0) accepted++;
                if (code == Refusal.Fault || (code != 0 && Saved() != before))
                    faults.Add($"{path} with {filling.Number}, {filling.Entries} entries: {code}");
            }
        }
        Assert.Empty(faults);
        // Guards against a test that passes because everything is turned away early. It counts
        // accepted calls, not actions: with 11 actions at least 6 calls must succeed, and one
        // action can add several.
        Assert.True(accepted > actions.Count / 2, "The requests don't reach the actions.");
    }

    [Theory]
    [InlineData(true, '[', 500_000, 400)]
    [InlineData(false, 0x91, 500_000, 400)]
    [InlineData(false, 0x81, 500_000, 400)]
    [InlineData(false, 0xdd, 5, 400)]
    [InlineData(false, 0x80, 600_000, 413)]
    public void DeepAndLargeBodiesAreRefusedBeforeTheyAreParsed(bool isJson, int filler, int length, long code)
    {
        // The filler is repeated to the given length, so each '[' opens another level. Bodies of
        // 500,000 bytes are refused for their content with 400, the one of 600,000 for its size
        // with 413.
        if (isJson) caller.Headers["CONTENT-TYPE"] = WebApiSettings.HTTP_HEADER_JSON;
        Assert.Equal(code, caller.PostAsStranger("auth/signup", [.. Enumerable.Repeat((byte)filler, length)]));
    }

    [Theory]
    [InlineData(1000, 0)]
    [InlineData(1001, 400)]
    public void NoRecordTakesATextWithoutEnd(int length, long code)
    {
        // The rest of the request is valid and the id is new, so the length alone decides: 1000
        // characters pass and 1001 don't.
        var request = new SignupApiRequestData { Uuid = Guid.NewGuid().ToString(), DeviceInfo = new('x', length) };
        Assert.Equal(code, caller.PostAsStranger("auth/signup", MsgPacker.ObjectPack.Pack(request)));
    }

    /// <summary>
    /// Refused are markup, names of invisible characters, a character that turns the writing
    /// direction and a line break. The plain name shows that Japanese text as such is welcome.
    /// </summary>
    [Theory]
    [InlineData("筆屋おとめ", 0)]
    [InlineData("[ff0000]赤", 400)]
    [InlineData("\u200B\u3164", 400)]
    [InlineData("\u034F", 400)]
    [InlineData("\u202E逆さ", 400)]
    [InlineData("二\n行", 400)]
    public void ANameIsOneThatTheGameWouldSend(string name, long code)
    {
        var request = new ONYR.Data.WebAPI.Menu.Request.SetUserNameRequestData { name = name };
        Assert.Equal(code, caller.Post("menu/set_user_name", MsgPacker.ObjectPack.Pack(request)));
    }

    [Fact]
    public void ACopiedHeaderWithoutTheKeyChangesNothing()
    {
        var before = Saved();
        Assert.Equal(Refusal.BadRequest, caller.PostAsItIs("user/create_user", []));
        // The header stays on the caller, so both calls that follow carry it. The last one is
        // expected to fail with another code than the first two.
        caller.Headers["CRYPT-FLAG"] = "False";
        var name = MsgPacker.ObjectPack.Pack(new ONYR.Data.WebAPI.Menu.Request.SetUserNameRequestData { name = "なりすまし" });
        Assert.Equal(Refusal.BadRequest, caller.PostAsItIs("menu/set_user_name", name));
        Assert.Equal(Refusal.Unauthorised, caller.PostAsItIs("debug_user/delete_user_data_client", [0x80]));
        Assert.Equal(before, Saved());
    }

    private static string Snake(string name) => JsonNamingPolicy.SnakeCaseLower.ConvertName(name);

    /// <summary>
    /// Makes a value for any type that a request holds, going down into lists and records. The
    /// order of the cases matters: nullable types are unwrapped first, and bool comes before the
    /// other primitives because it is one of them. A record type that holds itself directly would
    /// never come to an end.
    /// </summary>
    private static object? Fill(Type type, Filling filling)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return filling.Text;
        if (type == typeof(bool)) return filling.Number % 2 != 0;
        // Cut to 0 to 127 because ChangeType throws on overflow: -1 becomes 127 and 10010110
        // becomes 126. Other primitives get the number uncut, so they must be able to hold any
        // int, negative ones included.
        if (type == typeof(byte) || type == typeof(short)) return Convert.ChangeType(filling.Number & 0x7f, type);
        if (type.IsPrimitive) return Convert.ChangeType(filling.Number, type);
        if (type.IsAssignableTo(typeof(IList)))
        {
            if (filling.Entries < 0) return null;
            var entries = Array.CreateInstance(type.GetElementType() ?? type.GenericTypeArguments[0], filling.Entries);
            for (var i = 0; i < entries.Length && !filling.HasEmptyEntries; i++)
                entries.SetValue(Fill(entries.GetType().GetElementType()!, filling), i);
            // The variable is typed as Array, so the list's constructor gets it as one argument.
            // Typed as object[] it would be spread over several.
            return type.IsArray ? entries : Activator.CreateInstance(type, entries);
        }
        // No constructor runs, so no initialiser supplies a default. With -1 entries the fields
        // stay null or zero, which makes an entirely empty request.
        var record = RuntimeHelpers.GetUninitializedObject(type);
        if (filling.Entries >= 0) foreach (var field in type.GetFields(AllFields)) field.SetValue(record, Fill(field.FieldType, filling));
        return record;
    }

    /// <summary>All that the server's file holds, but for the answers that it keeps for repeated calls.</summary>
    private string Saved()
    {
        // Without pooling the file is let go as soon as the connection is disposed.
        using var file = new SqliteConnection($"Data Source={Path.Combine(game.ServerFolder, "server.db")};Pooling=False;Mode=ReadOnly");
        file.Open();
        using var all = new SqliteCommand("SELECT group_concat(kind || owner || id || data) FROM record WHERE kind != 'ApiOutcome'", file);
        // group_concat gives NULL when no row matches, and the cast would then throw. The sign-in
        // in the constructor sees to it that there are records.
        return (string)all.ExecuteScalar()!;
    }
}
