using Content;
using Content.Beauty;
using Framework.Extensions;

namespace Play;

public class FleeceTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddFurniture("Floor", 400, 700, shadowRadius: 150).Layers(Pictures.Mountain.HutBack).AddFleece(0, 0);
        room.AddPerson(Cast.Poppy, 700, 730);
        room.AddPerson(Cast.Bo, 860, 730);
        room.AddPerson(Cast.Mum, 1000, 730).Carries(Cast.Pia);
        room.AddClothing(Clothes.Cap, 1150, 740);
        room.AddClothing(Clothes.Hood, 1260, 740);
    }

    [Theory, InlineData("Poppy"), InlineData("Bo"), InlineData("Mum")]
    public void Hair_stands_on_end_until_its_owner_is_carried_off(string who)
    {
        Carry(Toy(who), 400, 500);
        Assert.True(IsFrizzled(who));
        Assert.Equal(OwnHair(who).GetColor(), Hairs(who)[^1].front!.GetUnlitColor());
        Assert.True(OwnHair("Pia").GameObject.IsActiveSelf);

        Carry(Toy(who), 600, 500);
        AssertAsBefore(who);
    }

    [Fact]
    public void Nobody_is_saved_bald_whatever_happens_to_them_there()
    {
        Carry(Toy("Poppy"), 360, 500);
        Game.Pause();
        AssertAsBefore("Poppy");
        Game.Resume();
        WaitSeconds(0.2f);
        Assert.True(IsFrizzled("Poppy"));

        Restart();
        Assert.True(IsFrizzled("Poppy"));
        Carry(Toy("hood"), Part<Socket>("Poppy/Hat Socket"));
        Assert.Single(Hairs("Poppy"));
        Assert.False(OwnHair("Poppy").GameObject.IsActiveSelf);

        Carry(Toy("hood"), 1200, 700);
        AssertAsBefore("Poppy");
    }

    private static List<CharacterHair> Hairs(string who) => Person(who).GetComponentsBelow<CharacterHair>(includeInactive: true)
        .FindAll(hair => hair.GetComponentAbove<CharacterController>(includeInactive: true) == Person(who));

    private static CharacterHair OwnHair(string who) => Person(who).FindOwn<CharacterHair>()!;

    private static bool IsFrizzled(string who) =>
        Hairs(who) is [{ GameObject.IsActiveSelf: false }, { GameObject: { IsActiveSelf: true, HideFlags: Object.NEVER_SAVE } }];

    private static void AssertAsBefore(string who) => Assert.True(Assert.Single(Hairs(who)).GameObject.IsActiveSelf);
}
