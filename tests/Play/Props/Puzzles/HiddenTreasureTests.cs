using Content;
using Framework.Custom;

namespace Play;

public class HiddenTreasureTests() : PlaceTest(ShipCabin.Definition)
{
    private static CorvelleFirstCodedCabinet Lock => Part<CorvelleFirstCodedCabinet>("Picture lock");

    private static float ChestHeight => Part<Transform>("Hidden treasure/Chest").LocalY;

    private static bool IsCabinetOpen => IsShown("Treasure cabinet/Inside");

    private static bool IsChestOpen => IsShown("Hidden treasure/Chest/Open");

    [Fact]
    public void The_code_opens_cabinet_and_chest_until_the_carpet_hides_that_again()
    {
        RemoveEverybody();
        TapCarpet();
        Assert.True(ChestHeight > 0);
        Tap("Hidden treasure/Chest");
        Assert.True(Part<Transform>("Picture lock/code-panel").LocalScale.X != 1, "The board does not show where to look.");
        WaitSeconds(0.5f);
        Assert.Equal((false, false), (IsCabinetOpen, IsChestOpen));

        EnterCode();
        Assert.Equal((true, true), (Lock.unlocked, IsCabinetOpen));
        Carry(Toy("gem-blue"), 2300, 740);
        Tap("Hidden treasure/Chest");
        WaitSeconds(0.5f);
        Assert.True(IsChestOpen);
        int gems = All<Draggable>().Count;
        Press(Part<Clickable>("Hidden treasure/Chest/Open/Gold")).MoveTo(Here.Place.Point(2500, 700), frames: 8).Up();
        WaitSeconds(1);
        Assert.Equal((gems + 1, true), (All<Draggable>().Count, IsChestOpen));

        Part<Clickable>("Carpet").SimulateTap();
        WaitSeconds(0.3f);
        Part<Clickable>("Carpet").SimulateTap(); // while all moves, it listens to nobody
        WaitSeconds(3);
        Assert.Equal((false, false, false), (Lock.unlocked, IsCabinetOpen, IsChestOpen));
        Assert.True(ChestHeight < -1);
        Assert.True(IsShown("Carpet/Roll/carpet-1"));

        EnterCode(); // another one
        Assert.True(IsCabinetOpen);
    }

    [Fact]
    public void The_parrots_key_opens_the_cabinet_without_the_code()
    {
        RemoveEverybody();
        Carry(Toy("key"), 2316, 420);
        Assert.True(IsCabinetOpen);

        EnterCode();
        WaitSeconds(0.5f);
        Assert.True(IsCabinetOpen);
    }

    [Theory]
    [InlineData(0.4f)] // while the carpet rolls
    [InlineData(1.1f)] // while the chest rises
    [InlineData(3f)]
    public void Left_in_the_middle_it_starts_afresh_and_can_be_solved_again(float after)
    {
        RemoveEverybody();
        EnterCode();
        Part<Clickable>("Carpet").SimulateTap();
        WaitSeconds(after);

        Restart();
        WaitSeconds(1);
        Assert.Equal((false, false, true), (Lock.unlocked, IsCabinetOpen, IsShown("Carpet/Roll/carpet-1")));
        Assert.True(ChestHeight < -1);

        EnterCode();
        TapCarpet();
        Tap("Hidden treasure/Chest");
        WaitSeconds(0.5f);
        Assert.Equal((true, true), (IsCabinetOpen, IsChestOpen));
    }

    [Fact]
    public void Its_lights_come_on_one_by_one_and_stay_on_for_a_while_after_a_tap()
    {
        int most = 0;
        int fewest = int.MaxValue;
        for (int look = 0; look < 40; look++)
        {
            int lit = LitSigns();
            most = Math.Max(most, lit);
            fewest = Math.Min(fewest, lit);
            WaitSeconds(0.1f);
        }
        Assert.Equal((0, 8), (fewest, most));

        Tap(Buttons("Tapped")[0].clickable!);
        for (int second = 0; second < 25; second++)
        {
            Assert.Equal(8, LitSigns());
            WaitSeconds(1);
        }
        WaitUntil(() => LitSigns() == 0);
    }

    private static List<CorvelleFirstOnClickChangeSprite> Buttons(string row) =>
        Part<Transform>($"Picture lock/{row}").GetComponentsBelow<CorvelleFirstOnClickChangeSprite>();

    private static int LitSigns() =>
        Buttons("Shown").Concat(Buttons("Tapped")).Count(sign => sign.GetComponent<SpriteRenderer>()!.IsEnabled);

    /// <summary>Taps each button until it shows what is shown above it.</summary>
    private void EnterCode()
    {
        foreach (var (shown, button) in Buttons("Shown").Zip(Buttons("Tapped")))
        {
            while (button.spriteState != shown.spriteState) Tap(button.clickable!);
        }
        WaitSeconds(0.5f);
    }

    private void TapCarpet()
    {
        Tap("Carpet");
        WaitSeconds(2.5f);
    }
}
