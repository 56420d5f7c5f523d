using Content;
using Content.Fairies;
using Framework.Extensions;
using Framework.UI;

namespace Play;

/// <summary>The companion and her hero, on the mountain and the roof below it. There is always one of each.</summary>
public class CompanionTests() : PlaceTest(Mountain.Definition)
{
    private static readonly string _hero = LittleFairies.Hero.Name;

    private static Draggable Companion => Find<Draggable>("Companion");

    private static bool IsTogether =>
        Companion.GetComponentAbove<CharacterController>()?.Name == _hero && Companion.GetComponent<LumaretGlisk>()!.wasTouched is false;

    [Fact]
    public void Carried_off_she_flies_there_and_is_at_the_shoulder_again_after_leaving_or_a_restart()
    {
        foreach (Action comeBack in new[] { LeaveAndComeBack, Restart })
        {
            Assert.True(IsTogether);
            Carry(Companion, new Vector2(11.5f, 5));
            Assert.Null(Companion.Transform.Parent);
            Assert.InRange(MeasureMovement(() => Companion.Transform.Y), 0.05f, 0.11f);
            comeBack();
        }

        Carry(Toy(_hero), 900, 700);
        Assert.InRange(Companion.Transform.X, 9.5f, 10.5f);
        Assert.InRange(MeasureMovement(() => Companion.Transform.Y), 0.05f, 0.11f);
    }

    [Fact]
    public void Carried_through_a_door_alone_she_flies_there_until_she_calls_her_hero()
    {
        // The mountain has only its gondola, so she gets a door of her own.
        Enter(Roof.Definition);
        RoomSpawnPoint arrival = new GameObject("Arrival") { Transform = { PositionXY = new Vector2(20, 3) } }
            .AddComponent<RoomSpawnPoint>();
        arrival.originalRoom = Mountain.Definition;
        Scenes.Move(arrival.GameObject, SaveScene);
        Enter(Mountain.Definition);
        RoomNavigator door = new GameObject("Door").AddComponent<RoomNavigator>();
        door.goToRoom = Roof.Definition;
        Tick();
        Finger finger = Hold(Companion, Companion.Transform.PositionXY + new Vector2(1, 0));
        door.Navigate();
        AwaitRoom(Roof.Definition);
        finger.Up();
        Assert.InRange(MeasureMovement(() => Companion.Transform.Y), 0.05f, 0.11f);
        Restart();
        Assert.InRange(MeasureMovement(() => Companion.Transform.Y), 0.05f, 0.11f);

        OpenGirls();
        WaitSeconds(2);
        Assert.True(IsTogether);
        Assert.InRange(Person(_hero).GetRequiredComponent<Draggable>().GetLowestPoint, 0, 2.5f);

        Enter(Mountain.Definition);
        Assert.DoesNotContain(All<Draggable>(includeInactive: true), thing => thing.Name == _hero || thing.Name == "Companion");
        Enter(Roof.Definition);
        Assert.True(IsTogether);
    }

    [Fact]
    public void Carried_out_of_her_heros_sight_she_calls_her_when_the_strip_opens()
    {
        float far = Toy(_hero).Transform.X < 20 ? 35.3f : 9.5f; // between others, for whom she would step aside
        Carry(Companion, new Vector2(far, 5));
        OpenGirls();
        WaitSeconds(2);
        Assert.True(IsTogether);
        Assert.Equal(far, Toy(_hero).Transform.X, 1f);
        Assert.NotNull(Reach.FindTouchableSpot(Toy(_hero)));
    }

    [Fact]
    public void With_her_hero_in_the_strip_she_flies_on_and_joins_her_when_she_is_back()
    {
        Carry(Companion, new Vector2(11.5f, 5));
        PutAway();
        Assert.True(Companion.GameObject.IsActiveInHierarchy);
        LeaveAndComeBack();
        Assert.True(Companion.GameObject.IsActiveInHierarchy);
        AssertNear(new Vector2(11.5f, 5), Companion.Transform.PositionXY, within: 0.2f);

        PullOut();
        LeaveAndComeBack();
        Assert.True(IsTogether);
    }

    [Fact]
    public void She_goes_into_the_strip_and_comes_out_in_another_room_with_her_hero()
    {
        PutAway();
        Assert.False(Companion.GameObject.IsActiveInHierarchy);
        Enter(Roof.Definition);
        PullOut();
        Assert.True(IsTogether);
        Assert.InRange(MeasureMovement(() => Companion.Transform.Y), 0.05f, 0.11f);

        Carry(Companion, Companion.Transform.PositionXY + new Vector2(-2, 1));
        Enter(Mountain.Definition);
        Assert.DoesNotContain(All<Draggable>(includeInactive: true), thing => thing.Name == _hero || thing.Name == "Companion");
        Enter(Roof.Definition);
        Assert.True(IsTogether);
    }

    [Fact]
    public void She_stays_in_sight_while_her_hero_is_a_double_at_the_fence()
    {
        Tap("Lever/fence-switch-off");
        Carry(Toy(_hero), 350, 560);
        foreach (Action later in new[] { () => WaitSeconds(1), LeaveAndComeBack, Restart })
        {
            later();
            WaitSeconds(1);
            Assert.InRange(Person(_hero).Transform.Y, 10, 30);
            Assert.InRange(Companion.Transform.X, 2, 6);
            Assert.InRange(Companion.Transform.Y, 1, 6);
        }
        Tap("Lever/fence-switch-off");
        Assert.True(IsTogether);
    }

    private static void OpenGirls() => OpenPeopleStrip("Female Child");

    private void PutAway()
    {
        Vector2 spot = Reach.FindTouchableSpot(Toy(_hero))!.Value;
        LookAt(spot.X - 2);
        OpenGirls();
        WaitSeconds(1);
        FingerDown(spot).MoveTo(spot.X, -1.4f, frames: 8).Rest().Up();
        WaitSeconds(1);
        PeopleStrip.Hide(force: false);
        WaitSeconds(1);
    }

    private void PullOut()
    {
        OpenGirls();
        WaitSeconds(3);
        Vector2 picture = Find<MenuCharacterElement>($"Element: {_hero}").Transform.PositionXY;
        FingerDown(picture).MoveTo(picture + Vector2.UnitY).MoveTo(new Vector2(Camera.Main!.Transform.X, 2), frames: 5).Rest(10).Up();
        WaitSeconds(2);
    }
}
