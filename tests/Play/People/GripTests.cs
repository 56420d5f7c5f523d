using Content;
using Content.Animals;
using Content.Cooking;
using Content.Household;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>Tests which hand takes a thing that a finger brings, and where the hand holds it.</summary>
public class GripTests : PeopleTest
{
    [Theory, InlineData(Side.Left), InlineData(Side.Right)]
    public void Even_a_large_thing_goes_into_the_hand_that_it_is_brought_to(Side side)
    {
        Socket hand = HandOf(Person("Zuri"), side);
        Draggable dog = AddToy(() => Pets.NewPet(Species.Dog));

        Carry(dog, hand);

        Assert.True(hand.IsHoldingMe(dog.GameObject));
    }

    [Fact]
    public void A_cap_goes_into_the_hand_that_it_is_brought_to_also_beside_the_head_of_a_child()
    {
        Socket hand = AddPerson(Cast.Mum).socketData.handLeft!;
        AddPerson(Cast.Kofi, FREE_FLOOR_X + 100);
        Draggable cap = AddToy(Clothes.Cap.Make);

        Carry(cap, hand);

        Assert.True(hand.IsHoldingMe(cap.GameObject));
    }

    [Theory, InlineData(Side.Left), InlineData(Side.Right)]
    public void A_thing_with_a_long_handle_goes_into_the_hand_that_its_middle_is_brought_to(Side side)
    {
        Socket hand = HandOf(Person("Zuri"), side);
        Draggable swatter = Toy("fly-swatter");

        Vector2 fromMiddleToPivot = swatter.Transform.PositionXY - swatter.draggableCollider.Bounds.Center.XY();
        Carry(swatter, hand.Transform.PositionXY + fromMiddleToPivot);

        Assert.True(hand.IsHoldingMe(swatter.GameObject));
    }

    [Theory, InlineData("Dad"), InlineData("Pia")]
    public void A_hand_closes_on_the_shaft_of_a_pickaxe_and_not_beside_it(string name)
    {
        Socket hand = Person(name).socketData.handLeft!;
        Draggable pickaxe = AddToy(() => Content.Toy.FromPicture(Pictures.Campsite.Pickaxe, Stuff.Metal));

        hand.HoldMe(pickaxe.GameObject);

        Assert.True(pickaxe.GetComponentBelow<SpriteRenderer>()!.IsSolidAt(hand.Transform.PositionXY));
    }

    [Theory, InlineData(Side.Left), InlineData(Side.Right)]
    public void Either_hand_holds_lollipops_and_brooms_by_their_handle(Side side)
    {
        Socket hand = HandOf(Person("Zuri"), side);
        foreach (ToyKind kind in new ToyKind[] { Foods.Lollipop, HouseholdThings.Broom })
        {
            Draggable toy = AddToy(() => kind.New());
            hand.HoldMe(toy.GameObject);
            WaitSeconds(0.5f);

            // The handle ends at the right edge of the picture. That end points to the body, and all the rest is beyond the fingers.
            Transform picture = toy.GetComponentBelow<SpriteRenderer>()!.Transform;
            float handleEndX = picture.ToWorld(kind.Look.DrawnArea.Max).X;
            int outwards = (int)side;
            Assert.True((handleEndX - hand.Transform.X) * outwards < 0);
            Object.DestroyNow(toy.GameObject);
        }
    }

    [Fact]
    public void A_giant_lollipop_is_held_by_its_stick_too()
    {
        Socket hand = Person("Zuri").socketData.handLeft!;
        Draggable lollipop = AddToy(() => Foods.Lollipop.New(height: 150));

        hand.HoldMe(lollipop.GameObject);

        Assert.True(lollipop.GetComponentBelow<SpriteRenderer>()!.IsSolidAt(hand.Transform.PositionXY));
    }

    [Fact]
    public void A_suitcase_is_carried_by_its_handle()
    {
        Socket hand = Person("Zuri").socketData.handLeft!;
        Draggable suitcase = AddToy(() => Bags.BlueSuitcase.New());

        hand.HoldMe(suitcase.GameObject);
        WaitSeconds(0.5f);

        Assert.Equal(hand.Transform.Y, suitcase.draggableCollider.Bounds.Max.Y, 0.2f);
    }

    [Fact]
    public void A_hand_closes_on_a_cup_as_on_any_toy_and_not_on_the_air_over_which_others_pour()
    {
        Vector3 emptyCupPlace = FindPlaceInHand(NewCup);
        Vector3 fullCupPlace = FindPlaceInHand(() => NewCup().Holds(Drinks.Milk));
        AssertNear(emptyCupPlace, fullCupPlace, within: 0.05f);

        static Toy NewCup() => Content.Toy.FromPicture(Icons.CupWithStraw, Stuff.Plastic, height: 60);

        // Returns where the toy is held, relative to the hand.
        Vector3 FindPlaceInHand(Func<Toy> make)
        {
            Draggable toy = AddToy(make);
            Person("Pia").socketData.handLeft!.HoldMe(toy.GameObject);
            WaitSeconds(0.5f);
            Vector3 place = toy.Transform.LocalPosition;
            Object.DestroyNow(toy.GameObject);
            return place;
        }
    }

    [Fact]
    public void A_key_points_away_from_the_body_in_either_hand()
    {
        Enter(Garage.Definition);
        foreach (Side side in new Side[] { Side.Left, Side.Right })
        {
            Socket hand = HandOf(Person("Nadia"), side);
            Carry(Toy("car-key"), hand);
            float middleOfKey = Toy("car-key").GetComponentBelow<SpriteRenderer>()!.Bounds.Center.X;
            int outwards = (int)side;
            Assert.True((middleOfKey - hand.Transform.X) * outwards > 0.1f);
        }
    }

    [Theory, InlineData(Side.Left), InlineData(Side.Right)]
    public void A_baby_on_a_childs_arm_hides_neither_of_the_childs_eyes(Side side)
    {
        CharacterController ollie = Person("Ollie");
        CharacterController baby = AddPerson(Cast.Bo);
        HandOf(ollie, side).HoldMe(baby.GameObject);
        Tick();

        Bounds eyes = ollie.FindOwn<CharacterFace>()!.visualData.eyes!.Bounds;
        float fromMiddleToNearerEye = 0.9f * eyes.Extents.X * (int)side;
        Assert.False(baby.Head!.IsSolidAt(eyes.Center.XY() + new Vector2(fromMiddleToNearerEye, 0)));
    }

    private static Socket HandOf(CharacterController person, Side side) =>
        (side == Side.Left ? person.socketData.handLeft : person.socketData.handRight)!;
}
