using Content;
using Content.Beauty;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of a machine that gives whoever sits in its chair the hair that its window shows. It has one catalogue for babies and one for
/// all others, and adds the hair of each new customer.
/// </summary>
public class HairMachineTests() : PropTest(FurnishRoom)
{
    private const float HALFWAY_SECONDS = 1; // after which the machine is still at work
    private const float HAIRDO_SECONDS = 4; // after which it has finished

    private static HairMachine Machine => Part<HairMachine>("Hair machine");

    private static Socket Chair => Part<Socket>("Hair machine/Chair/Seat");

    private static void FurnishRoom(Stage room)
    {
        room.AddHairMachine(440, 606);
        room.AddPerson(Cast.Grandpa with { Wears = [] }, 860, 700);
        room.AddPerson(Cast.Mum, 1010, 700).Carries(Cast.Bo);
        room.AddPerson(Cast.Hattie with { Wears = [Clothes.StrawHat] }, 1150, 700);
        room.AddPerson(Cast.Zuri with { Wears = [Clothes.Headscarf] }, 1280, 700);
        room.AddPerson(Cast.Pia, 1250, 740);
    }

    [Theory]
    [InlineData("Grandpa")]
    [InlineData("Mum")]
    [InlineData("Hattie")]
    [InlineData("Zuri")]
    [InlineData("Pia")]
    public void Whoever_sits_there_gets_the_hair_in_the_window_and_nothing_else_changes(string name)
    {
        bool isBaby = name == "Pia";
        bool hasHat = name == "Hattie";
        bool hasScarf = name == "Zuri";
        CharacterHair hairBefore = HairOf(name);
        Color color = hairBefore.color;
        Color beardColor = ColorOf(hairBefore.facialHair);
        Sprite? style = hairBefore.normalSprite;
        CharacterHair hairOfMumsBaby = HairOf("Bo");

        SitDown(name);
        Assert.Equal(isBaby, Machine.babyScrollableIsOn);
        Assert.Single(CatalogueOf(Machine), known => known.characterHair!.normalSprite == style); // it was added to the catalogue

        // The window shows the first style, and then the next.
        Tap("arrow-right");
        WaitSeconds(0.5f);
        CharacterHair chosen = CatalogueOf(Machine)[1].characterHair!;
        Tap("hair-machine-ok");
        WaitSeconds(HAIRDO_SECONDS);
        AssertWears(chosen.normalSprite);
        Assert.True(hairOfMumsBaby == HairOf("Bo") && hairOfMumsBaby != null); // the baby on Mum's arm keeps his own

        GetUp(name);
        Restart();
        AssertWears(CatalogueOf(Machine)[1].characterHair!.normalSprite); // the same style as before, of which all objects are new

        HairOf(name).ResetColor(); // as shampoo does, which washes dye out
        Assert.Equal(color, ColorOf(HairOf(name).front));

        void AssertWears(Sprite? expected)
        {
            CharacterHair hair = HairOf(name);
            Assert.Single(hair.Transform.Parent!.GetComponentsBelow<CharacterHair>(includeInactive: true));
            Assert.Equal(expected, hair.normalSprite);
            Assert.Equal(hair, Person(name).FindOwn<CharacterFace>()!.visualData.hair);
            Assert.Equal(beardColor, ColorOf(hair.facialHair));
            Assert.Equal(hasHat ? hair.safeSprite : expected, hair.front!.Sprite); // under a hat, hair has another picture
            Assert.Equal(!hasScarf, hair.GameObject.IsActiveInHierarchy); // a scarf hides all of it
        }
    }

    [Fact]
    public void Hair_comes_back_whole_from_under_a_hat_or_a_scarf()
    {
        foreach ((string name, string worn) in new[] { ("Hattie", "straw-hat"), ("Zuri", "headscarf") })
        {
            SitDown(name);
            Machine.okClickable.SimulateTap();
            WaitSeconds(HAIRDO_SECONDS);
            GetUp(name);
            Carry(Toy(worn), 900, 300); // takes it off
            CharacterHair hair = HairOf(name);
            Assert.True(hair.GameObject.IsActiveInHierarchy);
            Assert.Equal(Machine.hairs[0].characterHair!.normalSprite, hair.front!.Sprite);
            Assert.All(Machine.hairs, style => Assert.Equal(style.characterHair!.normalSprite, style.characterHair.front!.Sprite));
        }
    }

    [Fact]
    public void Who_gets_up_in_the_middle_keeps_their_hair_and_who_leaves_the_room_finds_it_done()
    {
        // Grandpa gets up. The machine stops and lifts its hood, and its buttons are off.
        Sprite? own = HairOf("Grandpa").normalSprite;
        SitDown("Grandpa");
        Machine.okClickable.SimulateTap();
        WaitSeconds(HALFWAY_SECONDS);
        Assert.True(Machine.workingAnimator.IsRunning);
        GetUp("Grandpa");
        Assert.False(Machine.workingAnimator.IsRunning);
        Assert.Equal(own, HairOf("Grandpa").normalSprite);
        Assert.All(Machine.colliders, button => Assert.False(button.IsEnabled));
        Assert.Equal(Machine.hairChangerYPos, Machine.hairChanger!.Y, tolerance: 0.01f);

        // The child leaves the room. Grandpa has the first style of the window, and the machine is ready for another.
        SitDown("Grandpa");
        Machine.okClickable.SimulateTap();
        WaitSeconds(HALFWAY_SECONDS);
        LeaveAndComeBack();
        Assert.False(Machine.workingAnimator.IsRunning);
        Assert.False(Machine.workingAnimator.GetComponent<SpriteRenderer>()!.IsEnabled);
        Assert.All(Machine.colliders, button => Assert.True(button.IsEnabled));
        Assert.Equal(Machine.hairs[0].characterHair!.normalSprite, HairOf("Grandpa").normalSprite);
        Assert.Equal(Person("Grandpa").socketData.face!.Transform.Y + Machine.offsetFromFace, Machine.hairChanger!.Y, tolerance: 0.01f);
    }

    [Fact]
    public void Hair_changed_in_the_dark_has_its_own_colours_by_day()
    {
        Machine.keepCharacterHairColor = true; // the new hair gets the colour of the old, which is darker at night
        Color own = HairOf("Mum").color;
        Sky.SetDayTime(false);
        WaitSeconds(3);
        SitDown("Mum");
        Machine.okClickable.SimulateTap();
        WaitSeconds(HAIRDO_SECONDS);
        Sky.SetDayTime(true);
        WaitSeconds(3);

        Color newHair = HairOf("Mum").front!.Color;
        Color oldHairInCatalogue = Machine.hairs[^1].characterHair!.front!.GetUnlitColor();
        Assert.All([newHair, oldHairInCatalogue], color =>
            Assert.True(Vector4.Distance(own.ToVector(), color.ToVector()) < 0.01f, $"{color}"));
    }

    private void SitDown(string name) => Carry(Person(name).GetRequiredComponent<Draggable>(), Chair);

    /// <summary>Carries somebody out of the chair, onto the floor beside the machine.</summary>
    private void GetUp(string name) => Carry(Person(name).GetRequiredComponent<Draggable>(), 700, 740);

    private static CharacterHair HairOf(string name) => Person(name).FindOwn<CharacterHair>()!;

    private static Color ColorOf(SpriteRenderer? picture) => picture.OrNone()?.GetUnlitColor() ?? Color.Clear;

    private static List<HairMachine.HairItem> CatalogueOf(HairMachine machine) =>
        machine.babyScrollableIsOn ? machine.babyHairs : machine.hairs;
}
