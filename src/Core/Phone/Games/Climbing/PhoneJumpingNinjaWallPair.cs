using PlatformType = Framework.Extensions.PhoneJumpingNinjaPlatform.PlatformType;

namespace Framework.Extensions;

/// <summary>
/// One storey of the two walls in the phone's climbing game, with windows and a ledge on each side. All storeys move down by one at each
/// jump. A storey that has left the screen at the bottom comes back at the top, with other windows and ledges (<see
/// cref="ResetAndPutOnTop"/>).
/// </summary>
[Saved]
public class PhoneJumpingNinjaWallPair : Behaviour
{
    private const float MOVE_SECONDS = 0.2f;

    public SpriteRenderer[] windowSpriteRenderers = [];
    public Sprite[] windowSprites = []; // each window shows one of these, by chance
    public PhoneJumpingNinjaPlatform[] platforms = []; // the left ledge, then the right one
    public int currentPositionIndex; // where the storey is, as an index into the game's wallsYLocalPositions: 0 at the top

    private Tween? _move;
    private PhoneJumpingNinja? _game;

    private PhoneJumpingNinjaPlatform LeftLedge => platforms[0];

    private PhoneJumpingNinjaPlatform RightLedge => platforms[1];

    private float[] Heights => _game!.wallsYLocalPositions;

    private bool IsAtLastHeight => currentPositionIndex >= Heights.Length - 1;

    protected override void Start()
    {
        _game = GetComponentAbove<PhoneJumpingNinja>();
        ResetWallVisuals();
        if (_game?.IsWallOnBottom(this) == true) ChangePlatformsToNormal();
    }

    public void ChangePlatformsToNormal()
    {
        foreach (PhoneJumpingNinjaPlatform platform in platforms) platform.ForceChangeToNormal();
    }

    public void CharacterLanded(bool onLeftSide)
    {
        PhoneJumpingNinjaPlatform ledge = onLeftSide ? LeftLedge : RightLedge;
        ledge.CharacterLandedOnMe();
    }

    /// <summary>Moves the storey down by one.</summary>
    public void MoveToNextPosition()
    {
        if (IsAtLastHeight) ResetAndPutOnTop(); // the move to the last height hasn't ended yet, which would have done this
        currentPositionIndex++;
        _move?.Kill();
        _move = Transform.TweenLocalY(Heights[currentPositionIndex], MOVE_SECONDS).WhenComplete(PositionTweenCompleted);
    }

    /// <summary>Gives the storey new windows and ledges, by chance.</summary>
    public void ResetWallVisuals()
    {
        RandomizeWindowSprites();
        RandomizePlatforms();
    }

    /// <summary>Puts the storey back at the top, with new windows and ledges.</summary>
    public void ResetAndPutOnTop()
    {
        currentPositionIndex = 0;
        ResetWallVisuals();
        Transform.LocalY = Heights[0];
    }

    public void PositionTweenCompleted()
    {
        if (IsAtLastHeight) ResetAndPutOnTop();
    }

    public void RandomizeWindowSprites()
    {
        if (windowSprites.Length == 0) return;
        foreach (SpriteRenderer window in windowSpriteRenderers) window.Sprite = windowSprites[Chance.Range(0, windowSprites.Length)];
    }

    /// <summary>Gives both ledges a random kind. At least one of them can be stood on.</summary>
    public void RandomizePlatforms()
    {
        PlatformType left = LeftLedge.RandomizePlatform(mayBeProhibited: true);
        RightLedge.RandomizePlatform(mayBeProhibited: left != PlatformType.Prohibited);
    }
}
