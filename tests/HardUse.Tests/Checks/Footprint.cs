using System.Reflection;
using System.Text.Json;

namespace HardUse.Tests;

/// <summary>What the game holds on to. Taken in the same room each time, it must not grow.</summary>
/// <param name="Textures">Those made at run time; stored ones are as many as the game has pictures.</param>
/// <param name="Listeners">Handlers on the events of the runner, the managers and the camera, which outlive all rooms.</param>
internal sealed record Footprint(int ProcessMegabytes, int ManagedMegabytes, int Textures, int Listeners)
{
    private const string LABEL = "Footprint ";

    public static Footprint Take()
    {
        long managed = GC.GetTotalMemory(forceFullCollection: true);
        ManagerRunner runner = ManagerRunner.FindManagerRunner()!;
        object[] lasting = [runner, .. runner.RuntimeManagers, runner.GetManager<RoomManager>()!.GameCameraController];
        return new Footprint(
            (int)(Environment.WorkingSet >> 20),
            (int)(managed >> 20),
            Resources.FindAll<Texture>().Count(texture => texture.InstanceId < 0),
            lasting.Sum(ListenersOf));
    }

    /// <summary>Those among the lines that a process printed.</summary>
    public static List<Footprint> AllIn(IEnumerable<string> output) =>
        [.. output.Where(line => line.StartsWith(LABEL))
            .Select(line => JsonSerializer.Deserialize<Footprint>(line[LABEL.Length..])!)];

    public override string ToString() => LABEL + JsonSerializer.Serialize(this);

    private static int ListenersOf(object holder) => holder.GetType()
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
        .Sum(field => field.GetValue(holder) switch
        {
            Delegate handlers => handlers.GetInvocationList().Length,
            IEnumerable<Delegate> listeners => listeners.Count(),
            _ => 0,
        });
}
