using System;
using System.Globalization;
using System.Linq;
using ONYR.Engine;
using ONYR.Server;

namespace ONYR.Desktop;

/// <summary>Brings on, at a command, what players rarely meet: a closed or broken service, a full disk, damaged files.</summary>
internal static class Rehearsal
{
    public static void Prepare(RemoteControl control, ServerBesideGame? server)
    {
        control.Add("service", state =>
        {
            if (server?.Server.To(state) != true) throw new ArgumentException($"The local server knows: {string.Join(", ", ServiceSwitch.States)}");
        });
        control.Add("disk", megabytes => Machine.Current.PretendedSpace = long.Parse(megabytes, CultureInfo.InvariantCulture) << 20);
    }
}
