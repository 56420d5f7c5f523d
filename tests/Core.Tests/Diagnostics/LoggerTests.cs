using Framework.Actions;

namespace Core.Tests;

public class LoggerTests : GameTest
{
    [Fact]
    public void Lines_name_their_caller_and_collections_give_none()
    {
        int before = Logged.Count();
        Logger.EditorLog(null, false, "Boil", 7);
        Logger.EditorLog("kettle", false, "Boil", 8);
        Logger.EditorLog(new List<int> { 1 });
        Logger.StatusLog("Boil", 9);
        Logger.EditorLog(3, gui: true, "Boil", 10);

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
