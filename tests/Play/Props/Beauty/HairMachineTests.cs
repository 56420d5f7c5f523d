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
        CharacterHair hairBefore = HairOf(name);
        CharacterHair babyHair = HairOf("Bo"); // the baby on his mother's arm
        Color color = hairBefore.color;
        Color beardColor = ColorOf(hairBefore.facialHair);
        Sprite? style = hairBefore.normalSprite;
        Carry(Person(name).GetRequiredComponent<Draggable>(), Chair);
        Assert.Equal(name == "Pia", Machine.babyScrollableIsOn);
        Assert.Single(CatalogueOf(Machine), known => known.characterHair!.normalSprite == style); // it was added to the catalogue

        Tap("arrow-right");
        WaitSeconds(0.5f);
        CharacterHair chosen = CatalogueOf(Machine)[1].characterHair!;
        Tap("hair-machine-ok");
        WaitSeconds(HAIRDO_SECONDS);
        Assert.True(babyHair == HairOf("Bo") && babyHair != null);
        AssertWears(chosen.normalSprite);

        Carry(Person(name).GetRequiredComponent<Draggable>(), 700, 740);
        Restart();
        AssertWears(CatalogueOf(Machine)[1].characterHair!.normalSprite);

        // As shampoo does, which takes off dye from the new hair and from the beard.
        HairOf(name).ResetColor();
        Assert.Equal(color, ColorOf(HairOf(name).front));

        void AssertWears(Sprite? expected)
        {
            CharacterHair hair = HairOf(name);
            Assert.Single(hair.Transform.Parent!.GetComponentsBelow<CharacterHair>(includeInactive: true));
            Assert.Equal(expected, hair.normalSprite);
            Assert.Equal(hair, Person(name).FindOwn<CharacterFace>()!.visualData.hair);
            Assert.Equal(beardColor, ColorOf(hair.facialHair));
            bool hasHat = name == "Hattie";
            bool hasScarf = name == "Zuri";
            Assert.Equal(hasHat ? hair.safeSprite : expected, hair.front!.Sprite);
            Assert.Equal(!hasScarf, hair.GameObject.IsActiveInHierarchy);
        }
    }

    [Fact]
    public void Hair_comes_back_whole_from_under_a_hat_or_a_scarf()
    {
        foreach ((string name, string worn) in new[] { ("Hattie", "straw-hat"), ("Zuri", "headscarf") })
        {
            Carry(Person(name).GetRequiredComponent<Draggable>(), Chair);
            Machine.okClickable.SimulateTap();
            WaitSeconds(HAIRDO_SECONDS);
            Carry(Person(name).GetRequiredComponent<Draggable>(), 700, 740);
            Carry(Toy(worn), 900, 300);
            CharacterHair hair = HairOf(name);
            Assert.True(hair.GameObject.IsActiveInHierarchy);
            Assert.Equal(Machine.hairs[0].characterHair!.normalSprite, hair.front!.Sprite);
            Assert.All(Machine.hairs, style => Assert.Equal(style.characterHair!.normalSprite, style.characterHair.front!.Sprite));
        }
    }

    [Fact]
    public void Who_gets_up_in_the_middle_keeps_their_hair_and_who_leaves_the_room_finds_it_done()
    {
        Sprite? own = HairOf("Grandpa").normalSprite;
        Carry(Person("Grandpa").GetRequiredComponent<Draggable>(), Chair);
        Machine.okClickable.SimulateTap();
        WaitSeconds(HALFWAY_SECONDS);
        Assert.True(Machine.workingAnimator.IsRunning);
        Carry(Person("Grandpa").GetRequiredComponent<Draggable>(), 700, 740);
        Assert.False(Machine.workingAnimator.IsRunning);
        Assert.Equal(own, HairOf("Grandpa").normalSprite);
        Assert.All(Machine.colliders, button => Assert.False(button.IsEnabled));
        Assert.Equal(Machine.hairChangerYPos, Machine.hairChanger!.Y, tolerance: 0.01f);

        Carry(Person("Grandpa").GetRequiredComponent<Draggable>(), Chair);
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
        Machine.keepCharacterHairColor = true;
        Color own = HairOf("Mum").color;
        Sky.SetDayTime(false);
        WaitSeconds(3);
        Carry(Person("Mum").GetRequiredComponent<Draggable>(), Chair);
        Machine.okClickable.SimulateTap();
        WaitSeconds(HAIRDO_SECONDS);
        Sky.SetDayTime(true);
        WaitSeconds(3);
        Assert.All([HairOf("Mum").front!.Color, Machine.hairs[^1].characterHair!.front!.GetUnlitColor()], color =>
            Assert.True(Vector4.Distance(own.ToVector(), color.ToVector()) < 0.01f, $"{color}"));
    }

    private static CharacterHair HairOf(string name) => Person(name).FindOwn<CharacterHair>()!;

    private static Color ColorOf(SpriteRenderer? picture) => picture.OrNone()?.GetUnlitColor() ?? Color.Clear;

    private static List<HairMachine.HairItem> CatalogueOf(HairMachine machine) =>
        machine.babyScrollableIsOn ? machine.babyHairs : machine.hairs;
}
