using Content;
using Framework.UI;

namespace Play;

/// <summary>
/// Tests the parents' gate, which asks for the sum of two numbers before a page outside the game is opened. The answer is one digit.
/// </summary>
public class ParentsGateTests : PlayTest
{
    private const int DINOSAURS_ID = 2005;

    private static readonly Vector2 _besideGate = new(20, 300); // pixels of the screen

    private static GamesData Family => GamesData.Instance!;

    [Fact]
    public void Only_the_right_sum_opens_the_page_of_a_game()
    {
        StartWithHost();
        AskForPage();
        Answer(WrongAnswerTo(ParentalGate.Shown!));
        AskForPage();
        Assert.Empty(Device.Pages);

        Family.ShowParentalControl(DINOSAURS_ID); // while the gate is shown, a second request opens no other
        WaitSeconds(0.5f);
        ParentalGate gate = Find<ParentalGate>();
        gate.allowedMistakes = 1; // the gate stays after one wrong digit
        TapKey(WrongAnswerTo(gate));
        WaitSeconds(1);
        Answer(SumOf(gate));
        Assert.Equal(["https://example.com/tallowaydinosaurs?from=tallowayhome"], Device.Pages);
    }

    [Fact]
    public void A_child_gets_rid_of_the_sum_by_a_tap_beside_it_by_going_back_and_by_leaving()
    {
        StartWithHost();
        GoTo(Kitchen.Definition);
        AskForPage();
        TapOnScreen(Screen.Size / 2 + new Vector2(-300, 100)); // on the panel
        WaitSeconds(0.5f);
        Assert.NotNull(ParentalGate.Shown);
        TapOnScreen(_besideGate);
        AwaitNoGate();

        AskForPage();
        PressBack();
        AwaitNoGate();
        AssertStaysIn(Kitchen.Definition, seconds: 1);

        AskForPage();
        GoTo(LivingRoom.Definition);
        AwaitNoGate();
        Assert.Empty(Device.Pages);
    }

    [Fact]
    public void A_gate_that_cannot_ask_lets_nobody_through_and_keeps_nobody()
    {
        StartWithHost();
        ParentalGate template = ParentsGate.Template.Value;
        template.SetParts([], [], template.GetComponentBelow<Button>()!); // a gate that the host publishes may lack its keys and numbers
        Family.ShowParentalControl(DINOSAURS_ID);
        AwaitThreads(() => ParentalGate.Shown != null);
        AwaitNoGate();
        WaitSeconds(0.5f);
        Assert.Empty(Device.Pages);
        ExpectError("Index was outside");
    }

    [Fact]
    public void Without_a_host_a_message_stands_in_for_a_sum_that_would_lead_nowhere()
    {
        AwaitRoom(MainMenu.Definition);
        CoreAppConnectionHandler.OpenStore();
        WaitSeconds(0.5f);
        Assert.False(UIScreenManager.Instance!.PopupMessage.IsHidden);
        Assert.Null(ParentalGate.Shown);
    }

    [Theory]
    [InlineData("gate.zip", "Gate", true)]
    [InlineData("gate.zip", "Door", false, "Could not find object Door in bundle!")]
    [InlineData("damaged.zip", "Gate", false, "damaged")]
    [InlineData("missing.zip", "Gate", false)]
    [InlineData("locked.zip", "Gate", false, "being used by another process")]
    public void The_host_may_publish_another_gate_but_there_is_always_one(string file, string name, bool isPublished, string? error = null)
    {
        AwaitRoom(MainMenu.Definition);
        string folder = Device.Folders.TemporaryCache; // stands for the host
        WriteGate($"{folder}/gate.zip");
        File.WriteAllText($"{folder}/damaged.zip", "Not found");
        using FileStream locked = new($"{folder}/locked.zip", FileMode.Create, FileAccess.Write, FileShare.None);

        var provider = new PrefabProvider
        {
            FallbackSetup = new() { BundleFileKey = file, NameInBundle = name, ResourcesKey = ParentsGate.Template.Path },
        };
        Task<bool> answer = new ParentalViewSystem(new DirectoryFileClient { BasePath = folder }, provider).Show();
        AwaitThreads(() => ParentalGate.Shown != null);
        Assert.Equal(isPublished, provider.LoadedFromBundle);
        WaitSeconds(0.6f);
        Answer(SumOf(ParentalGate.Shown!));
        Assert.True(Finish(answer));
        Assert.False(provider.LoadedFromBundle); // the published gate is released once it was answered
        if (error is not null) ExpectError(error);
    }

    /// <summary>Writes a bundle that has the game's own gate under the name "Gate".</summary>
    private static void WriteGate(string file)
    {
        GameObject template = ParentsGate.Template.Value.GameObject;
        using Stream bundle = File.Create(file);
        AssetBundle.Write(bundle, new Dictionary<string, GameObject> { ["Gate"] = template });
    }

    /// <summary>Returns another digit from 1 to 9 than the right one.</summary>
    private static int WrongAnswerTo(ParentalGate gate) => SumOf(gate) % 9 + 1;

    private static int SumOf(ParentalGate gate)
    {
        var texts = new List<Text>();
        gate.GetComponentsBelow(texts);
        return texts.Sum(text => int.Parse(text.Value));
    }

    private void StartWithHost()
    {
        Device.Web = new WebTransport(ExampleHostTests.Folder);
        Device.Reachability = Reachability.Local;
        RestartGame();
        AwaitRoom(MainMenu.Definition);
        Finish(MainThread.Until(() => Family.GamesGroup is not null));
    }

    /// <summary>Asks for the page of a game that isn't installed, and waits for the gate.</summary>
    private void AskForPage()
    {
        Family.ShowParentalControl(DINOSAURS_ID);
        AwaitThreads(() => ParentalGate.Shown != null);
        TapOnScreen(_besideGate); // the second tap of a double tap must not close the gate at once
        WaitSeconds(0.6f);
    }

    private void Answer(int digit)
    {
        TapKey(digit);
        AwaitNoGate();
    }

    private void TapKey(int digit) => TapOnScreen(Find<Button>($"gate-key-{digit}").Transform.PositionXY);

    private void AwaitNoGate() => WaitUntil(() => ParentalGate.Shown == null, maxSeconds: 1);
}
