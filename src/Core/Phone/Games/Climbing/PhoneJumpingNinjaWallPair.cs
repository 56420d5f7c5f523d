namespace Framework.Extensions;

/// <summary>A storey of the two walls, with windows and a ledge on each side. From below the screen it goes back to the top.</summary>
[Saved]
public class PhoneJumpingNinjaWallPair : Behaviour
{
    private const float MOVES_FOR = 0.2f; // seconds

    public SpriteRenderer[] windowSpriteRenderers = [];
    public Sprite[] windowSprites = [];
    public PhoneJumpingNinjaPlatform[] platforms = []; // left and right
    public int currentPositionIndex; // of the game's heights, the one that it is at

    private Tween? _positionTween;
    private PhoneJumpingNinja? _phoneJumpingNinja;

    private float[] Heights => _phoneJumpingNinja!.wallsYLocalPositions;

    protected override void Start()
    {
        _phoneJumpingNinja = GetComponentAbove<PhoneJumpingNinja>();
        ResetWallVisuals();
        if (_phoneJumpingNinja?.IsWallOnBottom(this) == true) ChangePlatformsToNormal();
    }

    public void ChangePlatformsToNormal()
    {
        foreach (PhoneJumpingNinjaPlatform platform in platforms) platform.ForceChangeToNormal();
    }

    public void CharacterLanded(bool onLeftSide) => platforms[onLeftSide ? 0 : 1].CharacterLandedOnMe();

    public void MoveToNextPosition()
    {
        if (IsAtLastHeight()) ResetAndPutOnTop();
        currentPositionIndex++;
        _positionTween?.Kill();
        _positionTween = Transform.TweenLocalY(Heights[currentPositionIndex], MOVES_FOR).WhenComplete(PositionTweenCompleted);
    }

    /// <summary>New windows and ledges.</summary>
    public void ResetWallVisuals()
    {
        RandomizeWindowSprites();
        RandomizePlatforms();
    }

    public void ResetAndPutOnTop()
    {
        currentPositionIndex = 0;
        ResetWallVisuals();
        Transform.LocalY = Heights[0];
    }

    public void PositionTweenCompleted()
    {
        if (IsAtLastHeight()) ResetAndPutOnTop();
    }

    public void RandomizeWindowSprites()
    {
        if (windowSprites.Length == 0) return;
        foreach (SpriteRenderer window in windowSpriteRenderers) window.Sprite = windowSprites[Chance.Range(0, windowSprites.Length)];
    }

    /// <summary>At least one of the two ledges can be stood on.</summary>
    public void RandomizePlatforms()
    {
        var left = platforms[0].RandomizePlatform(cantBeProhibited: false);
        platforms[1].RandomizePlatform(cantBeProhibited: left == PhoneJumpingNinjaPlatform.PlatformType.Prohibited);
    }

    private bool IsAtLastHeight() => currentPositionIndex >= Heights.Length - 1;
}
