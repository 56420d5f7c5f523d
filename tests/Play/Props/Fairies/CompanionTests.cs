using Content;
using Content.Fairies;
using Framework.Extensions;
using Framework.UI;

namespace Play;

/// <summary>
/// Tests of a little fairy, the companion, who flies at the shoulder of a girl, her hero, unless a child carries her off. They live on the
/// mountain and on the roof below it. There is always one of each.
/// </summary>
public class CompanionTests() : PlaceTest(Mountain.Definition)
{
    private static readonly string _hero = LittleFairies.Hero.Name;
    private static readonly Vector2 _inTheAir = new(11.5f, 5); // somewhere above the mountain

    private static Draggable Companion => Find<Draggable>("Companion");

    /// <summary>Whether the companion is at her hero's shoulder, and hasn't been carried off by a finger.</summary>
    private static bool IsTogether =>
        Companion.GetComponentAbove<CharacterController>()?.Name == _hero && Companion.GetComponent<LumaretGlisk>()!.wasTouched is false;

    [Fact]
    public void Carried_off_she_flies_there_and_is_at_the_shoulder_again_after_leaving_or_a_restart()
    {
        foreach (Action comeBack in new[] { LeaveAndComeBack, Restart })
        {
            Assert.True(IsTogether);
            Carry(Companion, _inTheAir);
            Assert.Null(Companion.Transform.Parent);
            AssertCompanionHovers();
            comeBack();
        }

        Carry(Toy(_hero), 900, 700);
        Assert.InRange(Companion.Transform.X, 9.5f, 10.5f); // beside her hero, who is at 9 now
        AssertCompanionHovers();
    }

    [Fact]
    public void Carried_through_a_door_alone_she_flies_there_until_she_calls_her_hero()
    {
        RoomNavigator door = BuildDoorFromMountainToRoof();
        Finger finger = Hold(Companion, Companion.Transform.PositionXY + new Vector2(1, 0));
        door.Navigate();
        AwaitRoom(Roof.Definition);
        finger.Up();
        AssertCompanionHovers();
        Restart();
        AssertCompanionHovers();

        // The companion calls her hero, who is still on the mountain, when the strip opens that would show the hero.
        OpenGirlsInStrip();
        WaitSeconds(2);
        Assert.True(IsTogether);
        Assert.InRange(Person(_hero).GetRequiredComponent<Draggable>().GetLowestPoint, 0, 2.5f); // on the floor

        AssertBothLeftMountainForRoof();
    }

    [Fact]
    public void Carried_out_of_her_heros_sight_she_calls_her_when_the_strip_opens()
    {
        // The end of the mountain that is further from the hero. At both points there is room for her: she would step aside for others.
        float farX = Toy(_hero).Transform.X < 20 ? 35.3f : 9.5f;
        Carry(Companion, new Vector2(farX, 5));
        OpenGirlsInStrip();
        WaitSeconds(2);
        Assert.True(IsTogether);
        Assert.Equal(farX, Toy(_hero).Transform.X, 1f);
        Assert.NotNull(Reach.FindTouchableSpot(Toy(_hero)));
    }

    [Fact]
    public void With_her_hero_in_the_strip_she_flies_on_and_joins_her_when_she_is_back()
    {
        Carry(Companion, _inTheAir);
        PutHeroIntoStrip();
        Assert.True(Companion.GameObject.IsActiveInHierarchy);
        LeaveAndComeBack();
        Assert.True(Companion.GameObject.IsActiveInHierarchy);
        AssertNear(_inTheAir, Companion.Transform.PositionXY, within: 0.2f);

        PullHeroOutOfStrip();
        LeaveAndComeBack();
        Assert.True(IsTogether);
    }

    [Fact]
    public void She_goes_into_the_strip_and_comes_out_in_another_room_with_her_hero()
    {
        PutHeroIntoStrip();
        Assert.False(Companion.GameObject.IsActiveInHierarchy);
        Enter(Roof.Definition);
        PullHeroOutOfStrip();
        Assert.True(IsTogether);
        AssertCompanionHovers();

        Carry(Companion, Companion.Transform.PositionXY + new Vector2(-2, 1));
        AssertBothLeftMountainForRoof();
    }

    [Fact]
    public void She_stays_in_sight_while_her_hero_is_a_double_at_the_fence()
    {
        // A shock at the electric fence hides the hero above the screen, and a double stands in her place.
        Tap("Lever/fence-switch-off");
        Carry(Toy(_hero), 350, 560);
        foreach (Action passTime in new[] { () => WaitSeconds(1), LeaveAndComeBack, Restart })
        {
            passTime();
            WaitSeconds(1);
            Assert.InRange(Person(_hero).Transform.Y, 10, 30);

            // The companion flies near the double.
            Assert.InRange(Companion.Transform.X, 2, 6);
            Assert.InRange(Companion.Transform.Y, 1, 6);
        }

        Tap("Lever/fence-switch-off"); // gives the hero back
        Assert.True(IsTogether);
    }

    /// <summary>Opens the strip of people with the girls, of whom the hero is one.</summary>
    private static void OpenGirlsInStrip() => OpenPeopleStrip("Female Child");

    /// <summary>Asserts that the companion moves up and down a little, as she does while she flies in one place.</summary>
    private void AssertCompanionHovers() => Assert.InRange(MeasureMovement(() => Companion.Transform.Y), 0.05f, 0.11f);

    /// <summary>Asserts that nobody of the two is on the mountain, and that they are together on the roof.</summary>
    private void AssertBothLeftMountainForRoof()
    {
        Enter(Mountain.Definition);
        Assert.DoesNotContain(All<Draggable>(includeInactive: true), thing => thing.Name == _hero || thing.Name == "Companion");
        Enter(Roof.Definition);
        Assert.True(IsTogether);
    }

    /// <summary>Builds a door, as the mountain has none: its only way out is a gondola. Afterwards, the child is on the mountain.</summary>
    private RoomNavigator BuildDoorFromMountainToRoof()
    {
        Enter(Roof.Definition);
        RoomSpawnPoint arrival = new GameObject("Arrival") { Transform = { PositionXY = new Vector2(20, 3) } }
            .AddComponent<RoomSpawnPoint>();
        arrival.originalRoom = Mountain.Definition;
        Scenes.Move(arrival.GameObject, SaveScene);

        Enter(Mountain.Definition);
        RoomNavigator door = new GameObject("Door").AddComponent<RoomNavigator>();
        door.goToRoom = Roof.Definition;
        Tick();
        return door;
    }

    private void PutHeroIntoStrip()
    {
        Vector2 spot = Reach.FindTouchableSpot(Toy(_hero))!.Value;
        LookAt(spot.X - 2);
        OpenGirlsInStrip();
        WaitSeconds(1);
        FingerDown(spot).MoveTo(spot.X, -1.4f, frames: 8).Rest().Up(); // onto the strip, below the room
        WaitSeconds(1);
        PeopleStrip.Hide(force: false);
        WaitSeconds(1);
    }

    private void PullHeroOutOfStrip()
    {
        OpenGirlsInStrip();
        WaitSeconds(3);
        Vector2 picture = Find<MenuCharacterElement>($"Element: {_hero}").Transform.PositionXY;
        FingerDown(picture).MoveTo(picture + Vector2.UnitY).MoveTo(new Vector2(Camera.Main!.Transform.X, 2), frames: 5).Rest(10).Up();
        WaitSeconds(2);
    }
}
