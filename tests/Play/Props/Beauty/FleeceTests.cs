using Content;
using Content.Beauty;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of a fleece on which hair stands on end. The frizzled hair is a second one, which is never saved, while somebody's own hair is
/// switched off.
/// </summary>
public class FleeceTests() : PropTest(FurnishRoom)
{
    private const float FLEECE_X = 400; // pixels

    private static void FurnishRoom(Stage room)
    {
        room.AddFurniture("Floor", FLEECE_X, 700, shadowRadius: 150).Layers(Pictures.Mountain.HutBack).AddFleece(0, 0);
        room.AddPerson(Cast.Poppy, 700, 730);
        room.AddPerson(Cast.Bo, 860, 730);
        room.AddPerson(Cast.Mum, 1000, 730).Carries(Cast.Pia);
        room.AddClothing(Clothes.Cap, 1150, 740);
        room.AddClothing(Clothes.Hood, 1260, 740);
    }

    [Theory, InlineData("Poppy"), InlineData("Bo"), InlineData("Mum")]
    public void Hair_stands_on_end_until_its_owner_is_carried_off(string who)
    {
        Carry(Toy(who), FLEECE_X, 500);
        Assert.True(IsFrizzled(who));
        Assert.Equal(OwnHair(who).GetColor(), Hairs(who)[^1].front!.GetUnlitColor());
        Assert.True(OwnHair("Pia").GameObject.IsActiveSelf); // the baby on her mother's arm

        Carry(Toy(who), 600, 500);
        AssertHasOnlyOwnHair(who);
    }

    [Fact]
    public void Nobody_is_saved_bald_whatever_happens_to_them_there()
    {
        Carry(Toy("Poppy"), FLEECE_X - 40, 500);
        Game.Pause();
        AssertHasOnlyOwnHair("Poppy");
        Game.Resume();
        WaitSeconds(0.2f);
        Assert.True(IsFrizzled("Poppy"));

        Restart();
        Assert.True(IsFrizzled("Poppy"));
        Carry(Toy("hood"), Part<Socket>("Poppy/Hat Socket"));
        Assert.Single(Hairs("Poppy"));
        Assert.False(OwnHair("Poppy").GameObject.IsActiveSelf);

        Carry(Toy("hood"), 1200, 700);
        AssertHasOnlyOwnHair("Poppy");
    }

    // All hair of somebody, whether it shows or not, but not that of a baby on their arm.
    private static List<CharacterHair> Hairs(string who) => Person(who).GetComponentsBelow<CharacterHair>(includeInactive: true)
        .FindAll(hair => hair.GetComponentAbove<CharacterController>(includeInactive: true) == Person(who));

    private static CharacterHair OwnHair(string who) => Person(who).FindOwn<CharacterHair>()!;

    private static bool IsFrizzled(string who) =>
        Hairs(who) is [{ GameObject.IsActiveSelf: false }, { GameObject: { IsActiveSelf: true, HideFlags: Object.NEVER_SAVE } }];

    private static void AssertHasOnlyOwnHair(string who) => Assert.True(Assert.Single(Hairs(who)).GameObject.IsActiveSelf);
}
