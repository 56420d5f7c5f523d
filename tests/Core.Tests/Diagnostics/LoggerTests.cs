using Framework.Actions;

namespace Core.Tests;

/// <summary>The log that developers write by hand, with the method and the line from which they call it.</summary>
public class LoggerTests : GameTest
{
    [Fact]
    public void Lines_name_their_caller_and_collections_are_not_logged()
    {
        int before = Logged.Count();

        Logger.EditorLog(null, gui: false, caller: "Boil", 7);
        Logger.EditorLog("kettle", gui: false, caller: "Boil", 8);
        Logger.EditorLog(new List<int> { 1 });
        Logger.StatusLog(caller: "Boil", 9);
        Logger.EditorLog(3, gui: true, caller: "Boil", 10);

        Assert.Equal(
            ["Caller:Boil Line:7 :null", "Caller:Boil Line:8 :kettle", "Type:LoggerTestsLine:9 Caller:Boil"],
            Logged.Skip(before).Select(line => line.Message));
        Assert.Equal([new FrameLog("Caller:Boil Line:10 :3", Time.Frame)], Logger.Instance.frameLog);
        Assert.Equal(Scenes.Persistent, Logger.Instance.GameObject.Scene);
    }

    [Fact]
    public void A_left_over_debug_action_asks_to_be_removed()
    {
        ActionDebug action = new GameObject("Prop").AddComponent<ActionDebug>();
        Tick();
        Assert.Contains(Logged, line => line.Kind == LogKind.Warning && line.Context == action);
    }
}
