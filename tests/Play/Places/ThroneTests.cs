using Content;
using Framework.Extensions;
using Framework.UI;

namespace Play;

/// <summary>Tests the king's throne in the ballroom. A tap on the empty throne calls King Cornelius, wherever he is.</summary>
public class ThroneTests() : PlaceTest(Ballroom.Definition)
{
    private static Socket Throne => Part<Socket>("King's throne/Seat");

    [Fact]
    public void An_empty_throne_calls_its_king_from_the_buffet_and_from_another_place()
    {
        Press(Part<Clickable>("King's throne")).Rest(frames: 15).Up(); // a long press, as small children do
        WaitSeconds(1);
        Assert.Equal("Cornelius", Assert.Single(Throne.Elements).Name);
        Assert.Equal(CharacterState.Sitting, Person("Cornelius").state);

        // He also comes from another place, and is no longer there then.
        Carry(Toy("Cornelius"), Fairground.Definition);
        Enter(Ballroom.Definition);
        Assert.Empty(Throne.Elements);

        Tap("King's throne");
        WaitSeconds(1);
        Assert.Equal("Cornelius", Assert.Single(Throne.Elements).Name);
        Enter(Fairground.Definition);
        Assert.DoesNotContain(All<CharacterController>(includeInactive: true), person => person.Name == "Cornelius");
    }

    [Fact]
    public void A_throne_on_which_somebody_sits_calls_nobody()
    {
        Carry(Toy("Aurelio"), Throne);
        Tap("King's throne");
        WaitSeconds(1);
        Assert.Equal("Aurelio", Assert.Single(Throne.Elements).Name);
        Assert.NotNull(Person("Cornelius").GetComponentAbove<Socket>());
    }

    [Fact]
    public void A_finger_that_slides_the_room_by_a_throne_calls_nobody()
    {
        Finger finger = Press(Part<Clickable>("King's throne"));
        finger.MoveTo(finger.WorldPoint - new Vector2(3, 0), frames: 5).Up(); // slides the room
        WaitSeconds(1);
        Assert.Empty(Throne.Elements);
    }

    [Fact]
    public void A_throne_calls_its_king_out_of_the_open_strip()
    {
        PeopleStrip.Show(MenuCharacterBase.GetIndexFromCharacter(Person("Cornelius")), force: true);
        WaitSeconds(1);
        PeopleStrip.AddCharacter(Toy("Cornelius")); // as if a finger had put him there
        WaitSeconds(1);

        Tap("King's throne");
        WaitSeconds(2);
        Assert.Equal("Cornelius", Assert.Single(Throne.Elements).Name);
        Assert.DoesNotContain(Scenes.FindComponents<MenuCharacterElement>(), photograph => photograph.Name.EndsWith("Cornelius"));

        Restart();
        Assert.Equal("Cornelius", Assert.Single(Throne.Elements).Name);
        Assert.Single(All<CharacterController>(includeInactive: true), person => person.Name == "Cornelius");
    }
}
