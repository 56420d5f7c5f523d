using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A game on the toy phone in which a ninja climbs up between two walls. A tap on the left or right half of the screen makes the ninja jump
/// to the next ledge on that side. The game ends when the ninja falls, or when the time is up.
/// </summary>
/// <remarks>
/// The ninja always lands at the same height. The walls consist of storeys, which all move down by one at each jump: that looks like
/// climbing. A storey that has left the screen at the bottom comes back at the top.
/// </remarks>
[Saved]
public partial class PhoneJumpingNinja : PhoneMiniGameBase
{
    private const float WEAK_LEDGE_SECONDS = 1; // for which a weak ledge carries the ninja
    private const float FALL_SECONDS = 1; // until the ninja is out of sight

    // The storey on which the ninja stands, or to which a jump leads, as an index into walls. Each jump leads to the one before.
    public int currentWallPairIndex;

    public float[] wallsYLocalPositions = []; // the heights at which each storey stops on its way down, from the top; in units
    public PhoneJumpingNinjaWallPair[] walls = []; // the storeys; the ninja starts on the last one
    public Platform[] platforms = []; // the picture of each kind of ledge
    public Transform ninjaCharacter = null!;
    public ActionTransformCurves jumpToSideTransformCurves = null!; // from right to left; reverted, it is a jump from left to right
    public ActionTransformCurves jumpUpOnLeftTransformCurves = null!;
    public ActionTransformCurves jumpUpOnRightTransformCurves = null!;
    public ActionSpriteAnimator jumpingSpriteAnimator = null!;

    private bool _isJumping;
    private Rigidbody2D _ninjaBody = null!; // dynamic only while the ninja falls
    private Vector2 _ninjaStartPosition;

    private bool IsNinjaOnLeft => ninjaCharacter.X < Transform.X;

    private PhoneJumpingNinjaWallPair CurrentStorey => walls[currentWallPairIndex];

    private ActionTransformCurves[] Jumps =>
        [jumpToSideTransformCurves, jumpUpOnLeftTransformCurves, jumpUpOnRightTransformCurves];

    protected override void Start()
    {
        base.Start();
        OnPlayingGame += PlayingGame;
        jumpToSideTransformCurves.curves.OnRevertEnd += JumpEnded; // of a jump from left to right
        foreach (ActionTransformCurves jump in Jumps) jump.curves.OnExecuteEnd += JumpEnded;

        currentWallPairIndex = walls.Length - 1;
        _ninjaStartPosition = ninjaCharacter.LocalXY;
        _ninjaBody = ninjaCharacter.GameObject.GetRequiredComponent<Rigidbody2D>();
        CurrentStorey.ChangePlatformsToNormal();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        OnPlayingGame -= PlayingGame;
        jumpToSideTransformCurves?.curves.OnRevertEnd -= JumpEnded;
        foreach (ActionTransformCurves? jump in Jumps) jump?.curves.OnExecuteEnd -= JumpEnded;
    }

    public override void StartGame()
    {
        base.StartGame();
        ResetGame();
    }

    public void ResetGame()
    {
        timeLeft = gamePlayDuration / 2; // a round starts with half of its time, and each ledge that is reached adds some
        StopFalling();
        foreach (ActionTransformCurves jump in Jumps) jump.Halt(finish: false); // the last game may have ended during a jump
        _isJumping = false;
        jumpingSpriteAnimator.ResetAnimation(updateVisualState: true); // shows the ninja standing
        ninjaCharacter.LocalPosition = _ninjaStartPosition.WithZ(0);
        CurrentStorey.ChangePlatformsToNormal();
    }

    public bool IsWallOnBottom(PhoneJumpingNinjaWallPair pair) => CurrentStorey == pair;

    public void AddToTimeLeft(float seconds) => timeLeft += seconds;

    /// <summary>Makes the ninja jump to the side on which a finger has tapped. Call this only during a round.</summary>
    public void PointerDown(Vector2 position)
    {
        if (_isJumping) return;
        MoveEveryWallToNextPosition();
        CancelCalls(nameof(CharacterFell)); // the ninja leaves a weak ledge in time
        if (position.X < Transform.X) JumpToLeft();
        else JumpToRight();
        jumpingSpriteAnimator.Execute();
    }

    /// <summary>Moves all storeys down by one, so that the ninja will land on the next one.</summary>
    public void MoveEveryWallToNextPosition()
    {
        currentWallPairIndex = currentWallPairIndex == 0 ? walls.Length - 1 : currentWallPairIndex - 1;
        foreach (PhoneJumpingNinjaWallPair pair in walls) pair.MoveToNextPosition();
    }

    public void JumpToLeft()
    {
        _isJumping = true;
        bool isNinjaOnRight = ninjaCharacter.X > Transform.X;
        if (isNinjaOnRight) jumpToSideTransformCurves.Execute();
        else jumpUpOnLeftTransformCurves.Execute();
    }

    public void JumpToRight()
    {
        _isJumping = true;
        if (IsNinjaOnLeft) jumpToSideTransformCurves.Revert();
        else jumpUpOnRightTransformCurves.Execute();
    }

    public void JumpEnded()
    {
        _isJumping = false;
        if (gameIsRunning) CurrentStorey.CharacterLanded(IsNinjaOnLeft);
    }

    /// <summary>Lets the ninja fall from a weak ledge in a moment, unless the child makes it jump before.</summary>
    public void WillFallUnlessJumps() => CallLater(nameof(CharacterFell), WEAK_LEDGE_SECONDS);

    /// <summary>Lets the ninja fall, and ends the game.</summary>
    public void CharacterFell()
    {
        _ninjaBody.BodyType = BodyType2D.Dynamic;
        if (gameIsRunning) StopGame();
        CallLater(nameof(StopFalling), FALL_SECONDS);
    }

    /// <summary>Takes the ninja out of the physics, and forgets any fall that is still to come.</summary>
    public void StopFalling()
    {
        CancelCalls(nameof(CharacterFell));
        CancelCalls(nameof(StopFalling));
        _ninjaBody.BodyType = BodyType2D.Kinematic;
        _ninjaBody.Velocity = Vector2.Zero;
    }

    /// <summary>Counts a jump that has ended on a ledge that can be stood on.</summary>
    /// <param name="timeBonus">The seconds that the child gets for the jump.</param>
    internal void Landed(float timeBonus)
    {
        Score++;
        AddToTimeLeft(timeBonus);
    }

    private void PlayingGame()
    {
        if (Input.PointerWentDown && phoneMiniGameAnimation.OrNone()?.miniGameCamera is { } camera)
            PointerDown(camera.ScreenToWorld(Input.PointerPosition));
    }

    /// <summary>The picture for one kind of ledge.</summary>
    [Saved]
    public class Platform
    {
        public PhoneJumpingNinjaPlatform.PlatformType type;
        public Sprite? platformSprite;
    }
}
