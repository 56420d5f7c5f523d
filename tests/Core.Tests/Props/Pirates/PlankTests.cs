using Framework;
using Framework.Actions;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// Tests a ship's plank, from which people jump into the water. Afterwards they are in the people strip. Here that is Nora,
/// with a teddy in her hand. Whatever comes between, she is found exactly once, and still has her teddy.
/// </summary>
public class PlankTests : MenuTest
{
    private const float PLANK_X = 5;
    private const float SECONDS_TO_JUMP = 2;
    private const float SECONDS_TO_STRIP = 4.2f; // until she has jumped, and is in the strip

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
        const int FRAMES_BETWEEN = 13;
        for (int frames = 1; frames < SECONDS_TO_STRIP * Time.TargetFrameRate; frames += FRAMES_BETWEEN)
        {
            WalkThePlank();
            Tick(frames);
            if (disturbance is { } how) Disturb(how);
            WaitSeconds(SECONDS_TO_STRIP + 1);
            AssertSheIsFound($"after {frames} frames");
        }
    }

    [Theory]
    [InlineData(2.2f, 0)]
    [InlineData(2.2f, 4)]
    [InlineData(1.5f, 4)]
    public void A_finger_on_her_may_still_carry_her_back_on_deck(float secondsUntilPress, float secondsOfPress)
    {
        WalkThePlank();
        WaitSeconds(secondsUntilPress);
        bool standsOnPlank = Nora.GetRequiredComponent<Draggable>().supportCollider.IsEnabled;
        Assert.Equal(secondsUntilPress < SECONDS_TO_JUMP, standsOnPlank);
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
        WaitSeconds(1.5f);
        Assert.True(IsCrocodileUp());
        Plank.plankSocket.TryToRemoveAll(drop: true);
        WaitSeconds(SECONDS_TO_STRIP);
        Assert.True(Nora.GameObject.IsActiveInHierarchy);
        Assert.False(IsCrocodileUp());
        Assert.True(Plank.crawlingAnimation.gameObjects[0].IsActiveInHierarchy);

        static bool IsCrocodileUp() => Plank.noAnimation.GameObject.IsActiveSelf || Plank.chewingAnimation.GameObject.IsActiveSelf;
    }

    [Fact]
    public void Left_while_it_snaps_there_is_one_crocodile_afterwards()
    {
        WalkThePlank();
        WaitSeconds(1.5f); // the crocodile is up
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
            plank.crawlingAnimation = AddAnimation("Crawling");
            plank.noAnimation = AddAnimation("Missing");
            plank.chewingAnimation = AddAnimation("Chewing");
            plank.noAnimation.GameObject.IsActiveSelf = plank.chewingAnimation.GameObject.IsActiveSelf = false;

            ActionGameObjectAnimator AddAnimation(string name)
            {
                var frames = new GameObject(name, ship.Transform);
                ActionGameObjectAnimator animator = frames.AddComponent<ActionGameObjectAnimator>();
                animator.gameObjects = [new GameObject("1", frames.Transform), new GameObject("2", frames.Transform)];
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
