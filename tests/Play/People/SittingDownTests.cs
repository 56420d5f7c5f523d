using Content;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests when people sit or lie down on a place where a finger lets them go, and when they get up. Not every child aims well, and people
/// are often taken by the head.
/// </summary>
public class SittingDownTests : PeopleTest
{
    [Fact]
    public void A_person_stands_up_from_a_seat_and_sits_down_again_with_trousers_to_match()
    {
        CharacterController dad = Person("Dad");
        Socket seat = Part<Socket>("Armchair/Seat");

        PutOnFloor(dad);
        Assert.Equal(CharacterState.Standing, dad.state);
        Assert.Equal(["characters/man/leg", "clothes/jeans/leg"], PicturesShownBy(dad.LegLeft!)[..2]);

        Carry(dad, seat);
        Assert.Equal(["characters/man/leg-sitting", "clothes/jeans/leg-sitting"], PicturesShownBy(dad.LegLeft!)[..2]);
        AssertNear(seat.Transform.PositionXY, dad.Transform.PositionXY, within: 0.01f);
    }

    [Fact]
    public void Whoever_hangs_by_the_head_sits_down_under_the_finger_and_beside_somebody_on_a_taken_seat()
    {
        CharacterController dad = Person("Dad");
        CharacterController granny = Person("Granny");
        PutOnFloor(dad);
        PutOnFloor(Person("Ollie"));
        Socket armchair = Part<Socket>("Armchair/Seat");
        Socket sofa = granny.GetComponentAbove<Socket>()!;

        CarryByTheHead(dad, armchair.Transform.PositionXY);
        Assert.True(dad.IsChildOf(armchair));

        Carry(dad, sofa); // where Granny sits
        Assert.Equal([CharacterState.Sitting, CharacterState.Sitting], [dad.state, granny.state]);
        Assert.True(dad.IsChildOf(Part<Transform>("Sofa")) && granny.IsChildOf(sofa));

        Carry(Person("Ollie"), sofa);
        Carry(Person("Zuri"), sofa);
        Assert.Equal([CharacterState.Sitting, CharacterState.Standing], [Person("Ollie").state, Person("Zuri").state]);

        // Zuri, for whom there was no seat, hides none of the three faces.
        Assert.All([dad, granny, Person("Ollie")], sitter =>
            Assert.True(MathF.Abs(sitter.Transform.X - Person("Zuri").Transform.X) > 1));
    }

    /// <param name="place">The seat or bed.</param>
    /// <param name="up">How far somebody is moved up, in units. Usually, they are moved down, onto the floor before their place.</param>
    /// <param name="isTall">Whether it is a grown-up, and not a child.</param>
    [Theory]
    [InlineData("Bathroom", "Bath/Seat")]
    [InlineData("Bedroom", "Bed/Bed")]
    [InlineData("Bedroom", "Bed/Bed", 0.8f, true)] // the face of a tall person is above the pillow then
    [InlineData("LivingRoom", "Armchair/Seat")]
    [InlineData("Campsite", "Sleeping bag/Bed", 1.5f)] // onto the grass behind the sleeping bag
    public void Whoever_is_lifted_off_their_place_and_set_down_beside_it_has_got_up(
        string room, string place, float up = -0.8f, bool isTall = false)
    {
        Enter(room);
        RemoveEverybody();
        Socket seat = Part<Socket>(place);
        CharacterController sitter = AddPerson(isTall ? Cast.Mum : Cast.Kofi, x: 300);
        Carry(sitter, seat);
        Assert.True(sitter.IsChildOf(seat));

        CarryByTheHead(sitter, EyesOf(sitter) + new Vector2(0, up));
        Assert.Equal(CharacterState.Standing, sitter.state);

        Carry(sitter, seat);
        Assert.True(sitter.IsChildOf(seat));
    }

    /// <param name="aside">How far to the right of the seat's own position Dad is let go, in units.</param>
    /// <param name="up">How far above that position Dad is let go, in units.</param>
    [Theory]
    [InlineData("Campsite", "Flying boat", 1.35f, -0.4f)] // behind its mast
    [InlineData("Harbour", "Bubble", 0.72f, 0f)] // between its two shells
    [InlineData("ShipGalley", "Long bench", 0.67f, 0.8f)]
    [InlineData("LivingRoom", "Armchair", 0.9f, 0.8f)]
    [InlineData("LivingRoom", "Armchair", 0.9f, 0f, false)] // with both feet on the floor before it
    public void Whoever_is_let_go_on_any_part_of_what_is_drawn_as_a_seat_sits_there(
        string room, string furniture, float aside, float up, bool sits = true)
    {
        Enter(room);
        RemoveEverybody();
        Socket seat = Part<Transform>(furniture).GetComponentsBelow<Socket>()
            .Find(place => place.HasTag(SocketTagValues.AREA_CHARACTER_SITTING))!;
        float seatX = Board.Pixels(seat.Transform.X - Here.Place.LeftEnd);
        CharacterController dad = AddPerson(Cast.Dad, seatX + 260); // beside the seat
        Carry(dad.GetRequiredComponent<Draggable>(), seat.Transform.PositionXY + new Vector2(aside, up));
        Assert.Equal(sits, dad.IsChildOf(Part<Transform>(furniture)));
    }

    /// <param name="x">How far somebody is moved to the right, in pixels.</param>
    /// <param name="down">How far they are moved down, in pixels.</param>
    [Theory]
    [InlineData("PirateBay", "Plank diver", 170, 30)]
    [InlineData("PirateBay", "Plank diver", -160, 0)] // onto the plank
    [InlineData("FairyGarden", "Primrose", 40, 30)]
    [InlineData("PuzzleIsland", "Nandi", 70, 20)]
    public void Whoever_is_moved_along_a_deck_or_a_bridge_stays_on_it(string room, string name, float x, float down)
    {
        Enter(room);
        Draggable body = Person(name).GetRequiredComponent<Draggable>();
        float ground = body.GetLowestPoint;
        Carry(body, body.Transform.PositionXY + Board.Offset(x, down));
        Assert.InRange(body.GetLowestPoint, ground - 0.4f, ground + 0.4f);
    }

    /// <param name="aside">How far Kofi is moved to the right, in units.</param>
    [Theory]
    [InlineData("Club", "Dancers", 1f)]
    [InlineData("Garden", "Sandpit/Seat", 0.3f)]
    [InlineData("Bedroom", "Bed/Bed", 0.4f)]
    public void Whoever_is_moved_a_little_on_their_place_is_still_on_it(string room, string place, float aside)
    {
        Enter(room);
        RemoveEverybody();
        Socket there = Part<Socket>(place);
        CharacterController kofi = AddPerson(Cast.Kofi, x: 300);
        kofi.Transform.PositionXY = there.Transform.PositionXY + new Vector2(0, 1);
        there.HoldMe(kofi.GameObject);
        WaitSeconds(0.8f);

        CarryByTheHead(kofi, EyesOf(kofi) + new Vector2(aside, 0));
        Assert.True(kofi.IsChildOf(there));
    }
}
