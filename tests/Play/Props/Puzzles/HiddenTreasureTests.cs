using Content;
using Framework.Custom;

namespace Play;

/// <summary>
/// A treasure chest below the carpet of the ship's cabin, and a cabinet. One picture lock keeps both shut: a row of pictures shows the
/// code, and taps change the pictures of the row below. A tap on the carpet raises the chest, or hides it again. The latter also locks the
/// lock, and changes the code.
/// </summary>
public class HiddenTreasureTests() : PlaceTest(ShipCabin.Definition)
{
    private const int PICTURES = 8; // of the lock, in both rows
    private const float LOWERED_HEIGHT = -1; // units: the chest is below this while the carpet hides it

    private static CorvelleFirstCodedCabinet Lock => Part<CorvelleFirstCodedCabinet>("Picture lock");

    private static float ChestHeight => Part<Transform>("Hidden treasure/Chest").LocalY;

    private static bool IsCabinetOpen => IsShown("Treasure cabinet/Inside");

    private static bool IsChestOpen => IsShown("Hidden treasure/Chest/Open");

    /// <summary>Whether the panel of the lock wobbles, which shows a child where to look.</summary>
    private static bool IsPanelWobbling => Part<Transform>("Picture lock/code-panel").LocalScale.X != 1;

    [Fact]
    public void The_code_opens_cabinet_and_chest_until_the_carpet_hides_that_again()
    {
        RemoveEverybody();
        TapCarpet();
        Assert.True(ChestHeight > 0);

        // A tap on the shut chest only draws attention to the lock.
        Tap("Hidden treasure/Chest");
        Assert.True(IsPanelWobbling, "The board does not show where to look.");
        WaitSeconds(0.5f);
        Assert.False(IsCabinetOpen);
        Assert.False(IsChestOpen);

        EnterCode();
        Assert.True(Lock.unlocked);
        Assert.True(IsCabinetOpen);
        Carry(Toy("gem-blue"), 2300, 740);
        Tap("Hidden treasure/Chest");
        WaitSeconds(0.5f);
        Assert.True(IsChestOpen);

        // A finger that pulls at the gold gets one more jewel.
        int things = All<Draggable>().Count;
        Press(Part<Clickable>("Hidden treasure/Chest/Open/Gold")).MoveTo(Here.Place.Point(2500, 700), frames: 8).Up();
        WaitSeconds(1);
        Assert.Equal(things + 1, All<Draggable>().Count);
        Assert.True(IsChestOpen);

        // The second tap comes while the carpet rolls back, and is ignored.
        Part<Clickable>("Carpet").SimulateTap();
        WaitSeconds(0.3f);
        Part<Clickable>("Carpet").SimulateTap();
        WaitSeconds(3);
        Assert.False(Lock.unlocked);
        Assert.False(IsCabinetOpen);
        Assert.False(IsChestOpen);
        AssertChestIsHidden();

        EnterCode(); // it is a new one
        Assert.True(IsCabinetOpen);
    }

    [Fact]
    public void The_parrots_key_opens_the_cabinet_without_the_code()
    {
        RemoveEverybody();
        Carry(Toy("key"), 2316, 420); // to the cabinet
        Assert.True(IsCabinetOpen);

        EnterCode();
        WaitSeconds(0.5f);
        Assert.True(IsCabinetOpen);
    }

    [Theory]
    [InlineData(0.4f)] // while the carpet rolls
    [InlineData(1.1f)] // while the chest rises
    [InlineData(3f)]
    public void Left_in_the_middle_it_starts_afresh_and_can_be_solved_again(float secondsAfterTap)
    {
        RemoveEverybody();
        EnterCode();
        Part<Clickable>("Carpet").SimulateTap();
        WaitSeconds(secondsAfterTap);

        Restart();
        WaitSeconds(1);
        Assert.False(Lock.unlocked);
        Assert.False(IsCabinetOpen);
        AssertChestIsHidden();

        EnterCode();
        TapCarpet();
        Tap("Hidden treasure/Chest");
        WaitSeconds(0.5f);
        Assert.True(IsCabinetOpen);
        Assert.True(IsChestOpen);
    }

    [Fact]
    public void Its_lights_come_on_one_by_one_and_stay_on_for_a_while_after_a_tap()
    {
        // For 4 seconds, looks how many pictures are lit at a time.
        int most = 0;
        int fewest = int.MaxValue;
        for (int look = 0; look < 40; look++)
        {
            int lit = CountLitPictures();
            most = Math.Max(most, lit);
            fewest = Math.Min(fewest, lit);
            WaitSeconds(0.1f);
        }
        Assert.Equal(0, fewest);
        Assert.Equal(PICTURES, most);

        Tap(PicturesOf("Tapped")[0].clickable!);
        for (int second = 0; second < 25; second++)
        {
            Assert.Equal(PICTURES, CountLitPictures());
            WaitSeconds(1);
        }
        WaitUntil(() => CountLitPictures() == 0);
    }

    /// <summary>Returns the pictures of a row of the lock: "Shown" is the code, and a child changes "Tapped".</summary>
    private static List<CorvelleFirstOnClickChangeSprite> PicturesOf(string row) =>
        Part<Transform>($"Picture lock/{row}").GetComponentsBelow<CorvelleFirstOnClickChangeSprite>();

    private static int CountLitPictures() =>
        PicturesOf("Shown").Concat(PicturesOf("Tapped")).Count(picture => picture.GetComponent<SpriteRenderer>()!.IsEnabled);

    private static void AssertChestIsHidden()
    {
        Assert.True(ChestHeight < LOWERED_HEIGHT);
        Assert.True(IsShown("Carpet/Roll/carpet-1")); // the carpet lies flat
    }

    /// <summary>Taps each picture of the lower row until it is the same as the one above it.</summary>
    private void EnterCode()
    {
        foreach (var (shown, tapped) in PicturesOf("Shown").Zip(PicturesOf("Tapped")))
        {
            while (tapped.spriteState != shown.spriteState) Tap(tapped.clickable!);
        }
        WaitSeconds(0.5f);
    }

    private void TapCarpet()
    {
        Tap("Carpet");
        WaitSeconds(2.5f); // until the carpet is rolled up, and the chest has risen
    }
}
