using Content;
using Content.Castle;
using Content.Cooking;
using Content.Household;
using static Content.Pictures.Fairground;

namespace Play;

/// <summary>Tests of the fairground: a big wheel, a helter-skelter, a lucky wheel, a ticket booth and a puppet theatre.</summary>
public class FairRideTests : PropTest
{
    private const float CARRYING_SECONDS = 1.2f; // for which Carry waits after it has let go

    [Theory, InlineData(false), InlineData(true)]
    public void The_gondolas_of_the_big_wheel_hang_upright_wherever_they_are(bool isRestart)
    {
        Furnish(room =>
        {
            Holder[] gondolas = room.AddFerrisWheel(500, 652, button: (900, 700));
            gondolas[1].AddPerson(Cast.Mila);
        });
        Tap("Ferris wheel's button/wheel-button");
        WaitSeconds(7);
        if (isRestart) Restart();
        Assert.True(MeasureMovement(() => Person("Mila").Transform.X) > 0.5f, "The wheel does not turn.");
        Assert.Equal(0, TiltOf(Person("Mila")), tolerance: 1f);

        Tap("Ferris wheel's button/wheel-button");
        Assert.Equal(0, MeasureMovement(() => Person("Mila").Transform.Y), tolerance: 0.01f);
        Assert.Equal(0, TiltOf(Person("Mila")), tolerance: 1f);
    }

    [Fact]
    public void Who_sells_tickets_has_their_whole_head_in_the_booths_window()
    {
        const float WINDOW_TOP = 276; // pixels from the top of the screen

        Furnish(room => room.AddTicketBooth(500, 600).AddPerson(FairPeople.TicketSeller));
        float topOfHead = Toy("Zeno").draggableCollider.Bounds.Max.Y;
        Assert.InRange(topOfHead, 0, Here.Place.Point(0, WINDOW_TOP).Y);
    }

    /// <param name="leavesAfter">After how many seconds the game is closed; 0 if it isn't.</param>
    [Theory, InlineData(0), InlineData(1.8f), InlineData(3)]
    public void Who_sits_down_on_the_mat_rides_round_the_tower_to_the_ground(float leavesAfter)
    {
        Furnish(room =>
        {
            room.AddHelterSkelter(600, 636);
            room.AddPerson(Cast.Mila, 1200, 730);
        });
        Carry(Person("Mila").GetRequiredComponent<Draggable>(), Part<Socket>("Mat/Rider"));
        if (leavesAfter > 0)
        {
            WaitSeconds(leavesAfter - CARRYING_SECONDS);
            Restart();
        }
        WaitSeconds(4);
        Assert.StartsWith("Floor", Person("Mila").Transform.Parent!.Name);
        Assert.InRange(Person("Mila").Transform.X, 7.5f, 10); // at the foot of the slide
        Assert.Equal(0, Part<Socket>("Mat/Rider").Count);
        Assert.Equal(Board.Units(-96), Part<Transform>("Mat").LocalX, tolerance: 0.01f); // the mat is at the top again
    }

    [Fact]
    public void A_ticket_sends_off_who_waits_on_the_mat()
    {
        Furnish(room =>
        {
            room.AddHelterSkelter(600, 636).Mat.AddPerson(Cast.Mila);
            room.AddToy(FairTickets.Heart, 1200, 730);
        });
        WaitSeconds(5);
        Assert.Equal(1, Part<Socket>("Mat/Rider").Count); // who was there from the beginning doesn't set off alone
        Carry(Toy("ticket-slide"), Here.Place.Point(600, 560)); // onto the tower
        WaitSeconds(5);
        Assert.StartsWith("Floor", Person("Mila").Transform.Parent!.Name);
    }

    [Theory, InlineData("red-apple", "Mila"), InlineData("detergent", "Mila"), InlineData("Bo", "Bo")]
    public void Who_waits_on_the_mat_gives_way_to_somebody_else_and_to_no_thing(string brought, string rider)
    {
        Furnish(room =>
        {
            room.AddHelterSkelter(600, 636).Mat.DropsOldestWhenFull().AddPerson(Cast.Mila);
            room.AddToy(Foods.RedApple, 1000, 730);
            room.AddToy(WashingMachines.Soap, 1080, 730);
            room.AddPerson(Cast.Bo, 1200, 730);
        });
        Carry(Toy(brought), Person("Mila").socketData.mouth!); // the mat has a place for one rider, where Mila sits
        Assert.Equal(rider, Part<Socket>("Mat/Rider").Elements.Single().Name);
    }

    [Fact]
    public void The_lucky_wheel_shows_what_flies_up_from_it()
    {
        const int FIELD_DEGREES = 60;

        Furnish(room => room.AddLuckyWheel(600, 708));
        for (int spins = 0; spins < 4; spins++)
        {
            Tap("Lucky wheel/Wheel");
            WaitSeconds(3.2f);
            int field = Part<Framework.Extensions.DataHolderFloat>("Lucky wheel/Wheel").currentIndex; // whose picture flies up
            Assert.Equal(FIELD_DEGREES * field, TiltOf(Part<Transform>("Lucky wheel/Wheel")), tolerance: 1f);
        }
    }

    [Fact]
    public void The_lucky_wheel_goes_round_with_a_finger_and_spins_once_that_leaves()
    {
        Furnish(room => room.AddLuckyWheel(600, 708));
        Transform wheel = Part<Transform>("Lucky wheel/Wheel");

        // The finger takes hold of the wheel at its right, and turns that to the top.
        Finger finger = FingerDown(wheel.PositionXY + new Vector2(0.8f, 0));
        finger.MoveTo(wheel.PositionXY + new Vector2(0, 0.8f)).Rest(frames: 4);
        Assert.Equal(90, TiltOf(wheel), tolerance: 2f);
        WaitSeconds(1);
        Assert.Equal(90, TiltOf(wheel), tolerance: 2f);

        finger.Up();
        Assert.InRange(MeasureMovement(() => wheel.Angle), 90, 360);
    }

    [Fact]
    public void A_puppet_speaks_at_a_tap_and_then_listens()
    {
        Furnish(room => room.AddPuppetTheatre(600, 620).AddPuppet(PuppetKing1, PuppetKing2, Sounds.Fair.King, 0));
        Tap(Toy("puppet-king-1"));
        Assert.False(IsShown("Picture/puppet-king-1"));
        Assert.True(IsShown("Picture/puppet-king-2"));
        WaitSeconds(1.5f);
        Assert.True(IsShown("Picture/puppet-king-1"));
        Assert.False(IsShown("Picture/puppet-king-2"));
    }
}
