using System.Reflection;
using System.Text.Json;

namespace HardUse.Tests;

/// <summary>How much the game keeps in memory. If this is measured in the same room again and again, it must not grow.</summary>
/// <param name="Textures">The textures that were made at run time. Those of the game's own pictures don't count.</param>
/// <param name="Listeners">
/// The listeners to the events of the runner, the managers and the camera. These objects exist as long as the game, and so would keep
/// forgotten listeners for ever.
/// </param>
internal sealed record Footprint(int ProcessMegabytes, int ManagedMegabytes, int Textures, int Listeners)
{
    private const string LABEL = "Footprint "; // begins the line that a process prints for a footprint

    /// <summary>Measures the running game.</summary>
    public static Footprint Take()
    {
        long managed = GC.GetTotalMemory(forceFullCollection: true);
        ManagerRunner runner = ManagerRunner.FindManagerRunner()!;
        object[] lasting = [runner, .. runner.RuntimeManagers, runner.GetManager<RoomManager>()!.GameCameraController];
        return new Footprint(
            (int)(Environment.WorkingSet >> 20), // bytes to megabytes
            (int)(managed >> 20),
            Resources.FindAll<Texture>().Count(texture => texture.InstanceId < 0), // negative for what was made at run time
            lasting.Sum(ListenersOf));
    }

    /// <summary>Finds the footprints among the lines that a process has printed.</summary>
    public static List<Footprint> AllIn(IEnumerable<string> output) =>
        [.. output.Where(line => line.StartsWith(LABEL))
            .Select(line => JsonSerializer.Deserialize<Footprint>(line[LABEL.Length..])!)];

    public override string ToString() => LABEL + JsonSerializer.Serialize(this);

    /// <summary>Counts the listeners in all fields of an object: those of events, and those in lists.</summary>
    private static int ListenersOf(object holder) => holder.GetType()
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
        .Sum(field => field.GetValue(holder) switch
        {
            Delegate handlers => handlers.GetInvocationList().Length,
            IEnumerable<Delegate> listeners => listeners.Count(),
            _ => 0,
        });
}
