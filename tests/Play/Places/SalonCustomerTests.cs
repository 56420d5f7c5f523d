using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Tests of the customers who sit in the salon at the first visit: one in each machine, and Norma with foam in her hair.</summary>
public class SalonCustomerTests() : PlaceTest(Salon.Definition)
{
    private static IEnumerable<SocketHandlerBase> FoamOnNorma => Person("Norma").socketData.wig!.Elements;

    [Theory, InlineData("wash-shower"), InlineData("bottle-shampoo")]
    public void Dye_is_washed_out(string toy)
    {
        CharacterHair hair = Person("Norma").FindOwn<CharacterHair>()!;
        Color naturalColor = hair.GetColor();
        hair.SetColor(Color.Green, 0);

        Hold(Toy(toy), TopOfHead("Norma")).Rest(frames: 12);

        Assert.True(hair.GetColor().Compare(naturalColor));
    }

    [Fact]
    public void The_shower_rinses_foam_off()
    {
        Hold(Toy("wash-shower"), TopOfHead("Norma")).Rest(frames: 30);
        Assert.Empty(FoamOnNorma);
    }

    [Fact]
    public void Tools_that_are_let_go_at_their_work_are_back_in_their_places_and_leave_the_hands_free()
    {
        CharacterController customer = Person("Beatrice");
        foreach (string name in new string[] { "scissors", "hair-brush", "razor" })
        {
            Vector2 place = Toy(name).Transform.PositionXY;
            Hold(Toy(name), TopOfHead("Beatrice")).Rest(frames: 20).Up();
            WaitSeconds(1);
            AssertNear(place, Toy(name).Transform.PositionXY, within: 0.05f);
        }
        Assert.True(customer.socketData is { handLeft.IsFull: false, handRight.IsFull: false });
    }

    [Theory, InlineData("scissors"), InlineData("hair-brush"), InlineData("razor")]
    public void A_tool_that_is_let_go_at_a_head_at_once_has_worked(string tool)
    {
        CharacterController customer = Person("Beatrice");
        Sprite? before = customer.FindOwn<CharacterHair>()!.normalSprite;
        Carry(Toy(tool), TopOfHead("Beatrice"));
        Assert.NotEqual(before, customer.FindOwn<CharacterHair>()!.normalSprite);
    }

    [Fact]
    public void The_basins_tap_rinses_off_the_foam()
    {
        Assert.NotEmpty(FoamOnNorma);
        Tap("Wash basin/Tap");
        WaitSeconds(0.5f);
        Assert.Empty(FoamOnNorma);
    }

    [Fact]
    public void Who_sits_there_at_the_first_visit_is_made_over_at_a_touch()
    {
        Tap("sticker-start");
        Tap("hair-machine-ok");
        WaitSeconds(4);
        Assert.Single(Person("Fergus").socketData.face!.Elements);
        Assert.Equal(Part<HairMachine>("Hair machine").hairs[0].characterHair!.normalSprite,
            Person("Beatrice").FindOwn<CharacterHair>()!.normalSprite);
    }

    private static Vector2 TopOfHead(string name) => Person(name).socketData.wig!.Transform.PositionXY + new Vector2(0, 0.9f);
}
