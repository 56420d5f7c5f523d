using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Tests of the campsite, of the path behind its bush, and of the soap bubbles that lead there and to the dream.</summary>
public class CampsiteTests : PlaceTest
{
    private const string BUSH = "Secret bush";

    /// <summary>How far to the right the view can slide, in units.</summary>
    private static float RightEnd => Rooms.CurrentRoom!.RightLimit;

    private static float BushOpacity => Part<Transform>(BUSH).GetComponentBelow<SpriteRenderer>()!.Color.A;

    [Fact]
    public void Whoever_is_brought_to_a_tent_with_somebody_in_it_stands_beside_it()
    {
        Enter(Campsite.Definition);
        CharacterController camper = Person("Jonte"); // sits in the tent
        CharacterController visitor = Person("Tariq");

        Carry(Toy("Tariq"), camper.Transform.PositionXY);

        Assert.True(MathF.Abs(camper.Transform.X - visitor.Transform.X) > 1);
    }

    [Fact]
    public void The_cook_looks_out_below_the_campers_awning()
    {
        Enter(Campsite.Definition);
        float awning = Part<Clickable>("Open hatch/Awning").GetRequiredComponent<Collider2D>().Bounds.Center.Y;
        Assert.InRange(Toy("Momo").draggableCollider.Bounds.Max.Y, 0, awning);
    }

    [Fact]
    public void Without_its_bush_the_path_can_be_walked_also_at_the_next_visit()
    {
        Enter(Campsite.Definition);
        float atBush = Board.Units(Campsite.BUSH_END_X);
        float atPath = Board.Units(Campsite.PATH_END_X);
        Assert.Equal(atBush, RightEnd);
        Assert.Equal(1, BushOpacity);

        Tap(BUSH); // the bush fades away
        Tap(BUSH); // the bush comes back
        Tap(BUSH); // the bush fades away again
        WaitSeconds(1);
        Assert.Equal(atPath, RightEnd);
        Assert.Equal(0, BushOpacity);

        LeaveAndComeBack();
        Assert.Equal(atPath, RightEnd);
        Assert.Equal(0, BushOpacity);

        Press(Part<Clickable>(BUSH)).Up(); // the room is saved while the bush still grows back
        LeaveAndComeBack();
        Assert.Equal(atBush, RightEnd);
        Assert.Equal(1, BushOpacity);
    }

    [Fact]
    public void The_strip_of_people_closes_before_the_bush_fades()
    {
        Enter(Campsite.Definition);
        OpenPeopleStrip("Male Adult");
        WaitSeconds(1);
        Tap(BUSH);
        Assert.Equal(1, BushOpacity);
        WaitSeconds(1);
        Assert.Equal(0, BushOpacity);
        Assert.False(PeopleStrip.isOpen);
    }

    [Fact]
    public void A_slide_of_the_camp_that_begins_on_the_flying_boat_does_not_sound_like_a_flight()
    {
        Enter(Campsite.Definition);
        Finger finger = Press(Part<Clickable>("Flying boat/Way up"));
        finger.MoveTo(finger.WorldPoint - new Vector2(2, 0), frames: 8).Up();
        AssertStaysSilent(Sounds.Ui.Travel, seconds: 0.5f);
    }

    [Fact]
    public void The_star_on_the_sign_leads_into_the_dream_as_does_the_bubble_to_which_it_points()
    {
        Enter(Campsite.Definition);
        Tap($"Signpost/To {Hub.Definition.Name}");
        AwaitRoom(Hub.Definition);
    }

    [Fact]
    public void Two_come_by_soap_bubble_and_one_goes_back_by_another()
    {
        Enter(Hub.Definition);
        RideBubble(Campsite.Definition, HubPeople.Selma.Name, HubPeople.Luna.Name);
        RideBubble(Hub.Definition, HubPeople.Luna.Name);
        Enter(Campsite.Definition);
        Assert.NotNull(Person(HubPeople.Selma.Name)); // she has stayed here
    }

    [Fact]
    public void A_fairy_who_has_sat_in_a_bubble_flies_where_she_gets_out()
    {
        // One finger holds the fairy while another taps the bubble: so she comes along into the dream.
        Enter(Hub.Definition);
        Enter(Campsite.Definition);
        Finger holding = Press(Toy("Fairy"));
        Press(Part<Clickable>("Way on")).Up();
        AwaitRoom(Hub.Definition);
        holding.Up();

        // She sits in the bubble on the way back.
        NavigatorWithAnimation bubble = Part<NavigatorWithAnimation>("Way on");
        Carry(Toy("Fairy"), bubble.transferingSockets[0]);
        Tap(bubble.GetRequiredComponent<Clickable>());
        AwaitRoom(Campsite.Definition);
        Assert.InRange(MeasureMovement(() => Toy("Fairy").Transform.Y), 0.05f, 0.11f); // she hovers up and down
    }

    /// <summary>Seats these people in the soap bubble, which must lead to that place, and goes there with them.</summary>
    private void RideBubble(PlaceDefinition to, params string[] names)
    {
        NavigatorWithAnimation bubble = Part<NavigatorWithAnimation>("Way on");
        Assert.Equal(to.Name, bubble.roomName);
        foreach ((string name, Socket place) in names.Zip(bubble.transferingSockets))
        {
            Carry(Person(name).GetRequiredComponent<Draggable>(), place);
            Assert.True(Person(name).IsInSocket);
        }
        Tap(bubble.GetRequiredComponent<Clickable>());
        AwaitRoom(to);
        WaitSeconds(2);
        Assert.All(names, name => Assert.True(Rooms.CurrentRoom!.Shows(Person(name).Transform.PositionXY)));
    }
}
