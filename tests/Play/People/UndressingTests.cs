using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Tests where clothes and accessories come to lie that people take off.</summary>
public class UndressingTests : PeopleTest
{
    [Fact]
    public void What_is_taken_off_lands_beside_its_wearer()
    {
        CharacterController poppy = AddPerson(Cast.Poppy);
        Draggable old = Dress(poppy, Clothes.Dress);
        Dress(poppy, Clothes.Pullover);

        AssertLiesBeside(poppy, old, nearest: 1, farthest: 3);
    }

    [Fact]
    public void What_a_sitter_takes_off_falls_to_the_floor_and_not_before_a_neighbours_face()
    {
        Draggable pullover = Part<Draggable>("Granny/pullover");
        Dress(Person("Granny"), Clothes.Tee);
        Assert.Equal(LayerTable.FLOOR, pullover.GetComponentAbove<PlacementCollider>()!.GameObject.Layer);
    }

    [Theory]
    [InlineData("Harbour", "On the Pier/Shelf", 1996)]
    [InlineData("PirateBay", "On deck/Shelf", 1300)]
    public void What_somebody_on_a_deck_takes_off_does_not_fall_through_it(string place, string ground, float x)
    {
        Enter(place);
        RemoveEverybody();
        PlacementCollider deck = Part<PlacementCollider>(ground);
        CharacterController hugo = AddPerson(Cast.Hugo, 300);
        var aboveDeck = new Vector2(Here.Place.Point(x, 0).X, deck.EventCollider!.Bounds.Max.Y + 2);
        Carry(hugo.GetRequiredComponent<Draggable>(), aboveDeck);
        Assert.True(deck.IsHoldingMe(hugo.GameObject));

        Draggable glasses = ExchangeGlasses(hugo);
        Assert.True(deck.IsHoldingMe(glasses.GameObject));
    }

    [Fact]
    public void What_somebody_takes_off_on_the_edge_of_a_pier_stays_on_it()
    {
        Enter(Harbour.Definition);
        Draggable glasses = ExchangeGlasses(Person("Thaddeus"));
        Assert.True(Part<PlacementCollider>("On the Pier/Shelf").IsHoldingMe(glasses.GameObject));
    }

    [Fact]
    public void What_makes_room_for_its_like_lands_beside_its_wearer_also_off_a_foot_and_a_baby()
    {
        (CastMember Who, Wearable Old, Wearable New, Func<CharacterController, Socket?> Place)[] changes =
        [
            (Cast.Jin, Clothes.Cap, Clothes.Crown, who => who.socketData.hat),
            (Cast.Jin, Clothes.RainBoots, Clothes.Sneakers, who => who.socketData.shoeRight),
            (Cast.Bo, Clothes.Scarf, Clothes.Medal, who => who.socketData.neck),
        ];
        Assert.All(changes, change =>
        {
            CharacterController wearer = AddPerson(change.Who with { Wears = [change.Old], Name = "Guest" });
            Socket place = change.Place(wearer)!;
            Draggable old = place.Elements.Single().GetRequiredComponent<Draggable>();
            place.HoldMe(AddToy(change.New.Make).GameObject);
            WaitSeconds(1);

            AssertLiesBeside(wearer, old, nearest: 0.8f, farthest: 4);
            Object.DestroyNow(wearer.GameObject);
        });
    }

    /// <param name="nearest">The smallest distance between the two, in units.</param>
    /// <param name="farthest">The largest distance between the two, in units.</param>
    private static void AssertLiesBeside(CharacterController wearer, Draggable clothes, float nearest, float farthest)
    {
        Assert.InRange(MathF.Abs(clothes.Transform.X - wearer.Transform.X), nearest, farthest);
        Assert.NotNull(clothes.GetComponentAbove<PlacementCollider>());
    }

    /// <summary>Puts sunglasses on somebody, and then another pair in their place. Returns the first pair.</summary>
    private Draggable ExchangeGlasses(CharacterController person)
    {
        Draggable first = AddToy(Clothes.Sunglasses.Make, 300);
        person.socketData.face!.HoldMe(first.GameObject);
        person.socketData.face!.HoldMe(AddToy(Clothes.Sunglasses.Make, 300).GameObject);
        WaitSeconds(2);
        return first;
    }
}
