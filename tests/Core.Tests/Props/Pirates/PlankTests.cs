using Framework;
using Framework.Actions;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// Tests a ship's plank, from which people jump into the water. Afterwards they are in the people strip, a menu from which the child can
/// take them again. Here that is Nora, with a teddy in her hand. Even if her jump is interrupted at any moment, she is found exactly once,
/// and still has her teddy.
/// </summary>
public class PlankTests : MenuTest
{
    private const float PLANK_X = 5;

    // Counted from when Nora was put onto the plank
    private const float SECONDS_UNTIL_CROCODILE = 1.5f; // the crocodile is up, and Nora still stands on the plank
    private const float SECONDS_UNTIL_JUMP = 2;
    private const float SECONDS_UNTIL_IN_AIR = 2.2f;
    private const float SECONDS_UNTIL_IN_STRIP = 4.2f;

    private static CorvelleSecondCrocodilePirateShip Plank => Find<CorvelleSecondCrocodilePirateShip>();

    private static CharacterController Nora => Person("Nora");

    [Theory]
    [InlineData(null)]
    [InlineData(Disturbance.Close)]
    [InlineData(Disturbance.Kill)]
    [InlineData(Disturbance.Pause)]
    [InlineData(Disturbance.Leave)]
    public void In_whichever_moment_she_is_in_the_room_or_in_the_strip(Disturbance? disturbance)
    {
        const int FRAMES_BETWEEN = 13; // few enough to meet each part of the jump
        for (int frames = 1; frames < SECONDS_UNTIL_IN_STRIP * Time.TargetFrameRate; frames += FRAMES_BETWEEN)
        {
            WalkThePlank();
            Tick(frames);
            if (disturbance is { } how) Disturb(how);
            WaitSeconds(SECONDS_UNTIL_IN_STRIP + 1);
            AssertSheIsFound($"after {frames} frames");
        }
    }

    [Theory]
    [InlineData(SECONDS_UNTIL_IN_AIR, 0)] // a tap
    [InlineData(SECONDS_UNTIL_IN_AIR, 4)]
    [InlineData(SECONDS_UNTIL_CROCODILE, 4)]
    public void A_finger_on_her_may_still_carry_her_back_on_deck(float secondsUntilPress, float secondsOfPress)
    {
        WalkThePlank();
        WaitSeconds(secondsUntilPress);
        bool standsOnPlank = Nora.GetRequiredComponent<Draggable>().supportCollider.IsEnabled;
        Assert.Equal(secondsUntilPress < SECONDS_UNTIL_JUMP, standsOnPlank);
        Finger finger = FingerDown(Nora.Transform.PositionXY);
        WaitSeconds(secondsOfPress);
        finger.MoveTo(9, 3, frames: 5).Up();
        WaitSeconds(2);

        Assert.True(Nora.GameObject.IsActiveInHierarchy);
        Assert.Equal("Floor", Nora.Transform.Parent?.Name);
    }

    [Fact]
    public void Taken_back_from_the_plank_she_does_not_jump_and_the_crocodile_sinks()
    {
        WalkThePlank();
        WaitSeconds(SECONDS_UNTIL_CROCODILE);
        Assert.True(IsCrocodileUp());

        Plank.plankSocket.TryToRemoveAll(drop: true);
        WaitSeconds(SECONDS_UNTIL_IN_STRIP);
        Assert.True(Nora.GameObject.IsActiveInHierarchy);
        Assert.False(IsCrocodileUp());
        Assert.True(Plank.crawlingAnimation.gameObjects[0].IsActiveInHierarchy);

        static bool IsCrocodileUp() => Plank.noAnimation.GameObject.IsActiveSelf || Plank.chewingAnimation.GameObject.IsActiveSelf;
    }

    [Fact]
    public void Left_while_it_snaps_there_is_one_crocodile_afterwards()
    {
        WalkThePlank();
        WaitSeconds(SECONDS_UNTIL_CROCODILE);
        Restart();
        WaitSeconds(0.5f);
        Assert.Single([Plank.crawlingAnimation, Plank.noAnimation, Plank.chewingAnimation], scene => scene.GameObject.IsActiveSelf);
    }

    /// <summary>Starts a new world, and puts Nora onto the plank.</summary>
    private void WalkThePlank()
    {
        StartNewWorld(home: () =>
        {
            CharacterController nora = BuildPerson("Nora", 9, Things.AddFloor());
            Things.AddToyForSockets(10, 1, name: "Teddy", on: Things.AddSocket(10, 1, on: nora, name: "Hand"));
            var ship = new GameObject("Ship");
            CorvelleSecondCrocodilePirateShip plank = ship.AddComponent<CorvelleSecondCrocodilePirateShip>();
            plank.plankSocket = Things.AddSocket(PLANK_X, 3, SocketTagValues.AREA_CHARACTER_SITTING, on: ship.Transform, name: "Plank");
            plank.flySocket = Things.AddSocket(PLANK_X, 3, SocketTagValues.AREA_CHARACTER_SITTING, on: ship.Transform, name: "Air");
            plank.flySocket.zone!.zoneCollider.IsEnabled = false;

            // The crocodile comes up ("crawling"), and then it snaps and misses ("no") or chews. At first it isn't up.
            plank.crawlingAnimation = AddAnimation("Crawling");
            plank.noAnimation = AddAnimation("Missing");
            plank.chewingAnimation = AddAnimation("Chewing");
            plank.noAnimation.GameObject.IsActiveSelf = plank.chewingAnimation.GameObject.IsActiveSelf = false;

            ActionGameObjectAnimator AddAnimation(string name)
            {
                var animation = new GameObject(name, ship.Transform);
                ActionGameObjectAnimator animator = animation.AddComponent<ActionGameObjectAnimator>();
                animator.gameObjects = [new GameObject("1", animation.Transform), new GameObject("2", animation.Transform)];
                animator.changeInterval = 0.25f;
                return animator;
            }
        });
        Assert.True(Plank.plankSocket.TryToReceive(Nora.GameObject));
    }

    private void AssertSheIsFound(string when)
    {
        WaitUntil(() => !Rooms.IsLoadingRoom);
        if (Rooms.CurrentRoom != World.Home.Room) GoTo(World.Home);

        // If Nora isn't in the room, the child takes her out of the strip.
        CharacterController nora = Assert.Single(FindAll<CharacterController>("Nora"));
        if (!nora.GameObject.IsActiveInHierarchy)
        {
            ToggleStrip(WOMEN);
            Assert.True(NamesInStrip.Contains("Nora"), $"She is not in the strip {when}.");
            PullOut("Nora").Up();
            WaitSeconds(1);
            Strip.HideInstant(force: true);
        }
        Assert.True(Nora.GameObject.IsActiveInHierarchy, $"She is gone {when}.");
        Assert.True(Find<Draggable>("Teddy").IsChildOf(Nora), $"She has lost her teddy {when}.");
    }
}
