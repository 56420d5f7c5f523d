using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>A finger that only slides the room leads nowhere, though a bubble was under it at first.</summary>
public class SlidingTests : PlaceTest
{
    public SlidingTests() => (Device.Kind, Device.InstalledApps) = (PlatformKind.Android, [App.IDENTIFIER, App.SEA]);

    [Theory]
    [InlineData("Talloway")]     // this game's own
    [InlineData("Talloway Sea")] // one to go to
    [InlineData("Talloway Zoo")] // one that is missing
    public void A_slide_that_begins_on_a_games_bubble_opens_nothing(string game)
    {
        Enter(Hub.Definition);
        Slide(Part<Clickable>(game));
        AssertStaysIn(Hub.Definition, seconds: 1);
        Assert.Empty(Device.OpenedApps);
        Assert.Empty(Scenes.FindComponents<StreetPopUp>());
    }

    [Fact]
    public void A_slide_of_the_street_that_begins_on_the_way_to_another_game_does_not_open_that()
    {
        Enter(Street.Definition);
        Slide(Part<Clickable>("Bubble door/Way to the game"));
        AssertStaysIn(Street.Definition, seconds: 1);
        Assert.Empty(Device.OpenedApps);
    }

    [Fact]
    public void A_slide_of_the_beach_that_begins_on_a_soap_bubbles_arrow_does_not_send_it_off()
    {
        Enter(Harbour.Definition);
        Slide(Find<NavigatorWithAnimation>().GetRequiredComponent<Clickable>());
        AssertStaysIn(Harbour.Definition, seconds: NavigatorWithAnimation.TravelDurationConstant + 1);
    }

    [Fact]
    public void A_slide_of_the_campsite_that_begins_on_the_flying_boat_stays_on_the_ground()
    {
        Enter(Campsite.Definition);
        float height = Camera.Main!.Transform.Y;
        Slide(Find<CorvelleSecondConstelations>().lowFlyingBoat);
        Pass(3);
        Assert.Equal(height, Camera.Main.Transform.Y, 0.1f);
    }

    [Fact]
    public void A_slide_of_the_island_that_begins_on_the_periscope_does_not_look_into_it()
    {
        Enter(PuzzleIsland.Definition);
        Slide(Find<CorvelleSecondPeriscopeNavigator>().GetRequiredComponent<Clickable>());
        Pass(3);
        Assert.InRange(Camera.Main!.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);
        Assert.False(IsShown("Dream"));
    }

    [Theory]
    [InlineData("Salon", "Lift/To Arcade")]
    [InlineData("Cafe", "button-up")] // to its loft
    [InlineData("Hub", "Book stand/Book")]
    public void A_slide_that_begins_on_what_leads_on_only_slides_the_room(string place, string way)
    {
        Enter(place);
        SendEverybodyAway();
        Clickable button = Part<Clickable>(way);
        LookAt(button.Transform.PositionXY);
        Pass(1);
        float height = Camera.Main!.Transform.Y;
        Slide(button);
        AssertStaysIn(Here, seconds: 3);
        Vector2 view = Camera.Main.Transform.PositionXY;
        Assert.Equal(height, view.Y, 0.1f);
        Assert.DoesNotContain(All<Transform>(), part => part.Name == "Open book");
    }

    private void Slide(Clickable way)
    {
        Vector2 start = way.GetCollider()!.Bounds.Center.XY();
        LookAt(start);
        FingerDown(start).MoveTo(start - new Vector2(3, 0), frames: 20).Up();
    }
}
