using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A child climbs up between two walls, from ledge to ledge: each tap is a jump to that side.</summary>
[Saved]
public partial class PhoneJumpingNinja : PhoneMiniGameBase
{
    private const float WEAK_LEDGE_HOLDS = 1; // seconds
    private const float FALLS_FOR = 1; // seconds

    public int currentWallPairIndex; // of the pair that the climber stands on
    public float[] wallsYLocalPositions = []; // the heights that a pair passes through, from the top
    public PhoneJumpingNinjaWallPair[] walls = []; // at the start, the climber stands on the last
    public Platform[] platforms = [];
    public Transform ninjaCharacter = null!;
    public ActionTransformCurves jumpToSideTransformCurves = null!; // executed to the left, reverted to the right
    public ActionTransformCurves jumpUpOnLeftTransformCurves = null!;
    public ActionTransformCurves jumpUpOnRightTransformCurves = null!;
    public ActionSpriteAnimator jumpingSpriteAnimator = null!;

    private bool _isOnCoolDown; // in the middle of a jump
    private Rigidbody2D _ninjaRigidbody2d = null!;
    private Vector2 _ninjaStartingLocalPosition;

    private ActionTransformCurves[] Jumps =>
        [jumpToSideTransformCurves, jumpUpOnLeftTransformCurves, jumpUpOnRightTransformCurves];

    protected override void Start()
    {
        base.Start();
        OnPlayingGame += PlayingGame;
        jumpToSideTransformCurves.curves.OnRevertEnd += JumpEnded;
        foreach (ActionTransformCurves jump in Jumps) jump.curves.OnExecuteEnd += JumpEnded;

        currentWallPairIndex = walls.Length - 1;
        _ninjaStartingLocalPosition = ninjaCharacter.LocalXY;
        _ninjaRigidbody2d = ninjaCharacter.GameObject.GetRequiredComponent<Rigidbody2D>();
        walls[currentWallPairIndex].ChangePlatformsToNormal();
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
        timeLeft = gamePlayDuration / 2;
        StopFalling();
        foreach (ActionTransformCurves jump in Jumps) jump.Halt(finish: false); // the time may be up in the middle of one
        _isOnCoolDown = false;
        jumpingSpriteAnimator.ResetAnimation(updateVisualState: true); // on its feet again
        ninjaCharacter.LocalPosition = _ninjaStartingLocalPosition.WithZ(0);
        walls[currentWallPairIndex].ChangePlatformsToNormal();
    }

    public bool IsWallOnBottom(PhoneJumpingNinjaWallPair pair) => walls[currentWallPairIndex] == pair;

    public void AddToTimeLeft(float seconds) => timeLeft += seconds;

    public void PointerDown(Vector2 position)
    {
        if (_isOnCoolDown) return;
        MoveEveryWallToNextPosition();
        CancelCalls(); // off a crumbling ledge in time
        if (position.X < Transform.X) JumpToLeft();
        else JumpToRight();
        jumpingSpriteAnimator.Execute();
    }

    public void MoveEveryWallToNextPosition()
    {
        currentWallPairIndex = currentWallPairIndex == 0 ? walls.Length - 1 : currentWallPairIndex - 1;
        foreach (PhoneJumpingNinjaWallPair pair in walls) pair.MoveToNextPosition();
    }

    public void JumpToLeft()
    {
        _isOnCoolDown = true;
        if (ninjaCharacter.X > Transform.X) jumpToSideTransformCurves.Execute();
        else jumpUpOnLeftTransformCurves.Execute();
    }

    public void JumpToRight()
    {
        _isOnCoolDown = true;
        if (ninjaCharacter.X < Transform.X) jumpToSideTransformCurves.Revert();
        else jumpUpOnRightTransformCurves.Execute();
    }

    public void JumpEnded()
    {
        _isOnCoolDown = false;
        if (gameIsRunning) walls[currentWallPairIndex].CharacterLanded(ninjaCharacter.X < Transform.X);
    }

    public void WillFallUnlessJumps() => CallLater(nameof(CharacterFell), WEAK_LEDGE_HOLDS);

    public void CharacterFell()
    {
        _ninjaRigidbody2d.BodyType = BodyType2D.Dynamic;
        if (gameIsRunning) StopGame();
        CallLater(nameof(StopFalling), FALLS_FOR);
    }

    public void StopFalling()
    {
        CancelCalls();
        _ninjaRigidbody2d.BodyType = BodyType2D.Kinematic;
        _ninjaRigidbody2d.Velocity = Vector2.Zero;
    }

    /// <summary>The climber stands on a ledge that held.</summary>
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

    /// <summary>What a kind of ledge looks like.</summary>
    [Saved]
    public class Platform
    {
        public PhoneJumpingNinjaPlatform.PlatformType type;
        public Sprite? platformSprite;
    }
}
