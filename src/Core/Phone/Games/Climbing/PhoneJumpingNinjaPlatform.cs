using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A ledge in the phone's climbing game. Its kind is drawn by lot: a ledge carries the ninja, breaks off a moment after the ninja has
/// landed on it, or makes the ninja fall at once.
/// </summary>
[Saved]
public class PhoneJumpingNinjaPlatform : Behaviour
{
    private const float TIME_BONUS_SECONDS = 0.3f; // for each ledge that is reached

    // How a weak ledge shakes before it breaks off.
    private const float SHAKE_SECONDS = 1;
    private const float SHAKE_DEGREES = 10;
    private const int SHAKE_VIBRATO = 20; // how often it shakes in that time

    private static readonly PlatformType[] _allKinds = [PlatformType.Normal, PlatformType.Weak, PlatformType.Prohibited];
    private static readonly PlatformType[] _kindsToStandOn = [PlatformType.Normal, PlatformType.Weak];

    public PlatformType currentPlatformType;
    public SpriteRenderer platformSpriteRenderer = null!;

    // What is seen and heard when the ninja lands: one entry for each PlatformType, in the order of its numbers. The picture of each kind
    // is in the game.
    public ParticleSystemEntity[] landingParticleEntitys = [];
    public ActionAudioControl[] landingAudioControls = [];

    private PhoneJumpingNinja? _game;
    private ParticleSystemEntity? _landingEffect; // for the present kind
    private ActionAudioControl? _landingSound; // for the present kind

    public enum PlatformType
    {
        Normal = 0,
        Weak = 1, // breaks off a moment after the ninja has landed
        Prohibited = 2, // the ninja falls at once
    }

    protected override void WhenCreated() => _game = GetComponentAbove<PhoneJumpingNinja>(includeInactive: true);

    /// <summary>Makes this a ledge of a random kind.</summary>
    /// <param name="mayBeProhibited">Whether it may be one that can't be stood on.</param>
    /// <returns>The new kind.</returns>
    public PlatformType RandomizePlatform(bool mayBeProhibited)
    {
        PlatformType[] kinds = mayBeProhibited ? _allKinds : _kindsToStandOn;
        currentPlatformType = kinds[Chance.Range(0, kinds.Length)];
        ResetPlatform();
        ChangeToCurrentPlatformType();
        return currentPlatformType;
    }

    /// <summary>Ends all that the last landing has started.</summary>
    public void ResetPlatform()
    {
        Transform.KillTweens();
        Transform.LocalEulerAngles = Vector3.Zero;
        _landingEffect.OrNone()?.StopAndClear();
        _landingSound.OrNone()?.Revert();
    }

    /// <summary>Gives the ledge the picture, effect and sound of its present kind.</summary>
    public void ChangeToCurrentPlatformType()
    {
        PhoneJumpingNinja.Platform? look = Array.FindLast(_game?.platforms ?? [], platform => platform.type == currentPlatformType);
        if (look is not null) platformSpriteRenderer.Sprite = look.platformSprite;
        platformSpriteRenderer.IsEnabled = true;
        _landingEffect = landingParticleEntitys.ElementAtOrDefault((int)currentPlatformType);
        _landingSound = landingAudioControls.ElementAtOrDefault((int)currentPlatformType);
    }

    /// <summary>Makes this a normal ledge, for the beginning of a round.</summary>
    public void ForceChangeToNormal()
    {
        currentPlatformType = PlatformType.Normal;
        ResetPlatform(); // a weak ledge that shakes would otherwise still vanish
        ChangeToCurrentPlatformType();
    }

    /// <summary>Answers the ninja who has landed on this ledge.</summary>
    public void CharacterLandedOnMe()
    {
        _landingEffect.OrNone()?.Play();
        _landingSound.OrNone()?.Execute();
        if (currentPlatformType == PlatformType.Prohibited)
        {
            _game?.CharacterFell();
            return;
        }
        if (currentPlatformType == PlatformType.Weak) LandedOnAWeakPlatform();
        _game?.Landed(TIME_BONUS_SECONDS);
    }

    /// <summary>Makes the ledge shake and then vanish. The ninja falls if it is still there by then.</summary>
    public void LandedOnAWeakPlatform()
    {
        _game?.WillFallUnlessJumps();
        Transform.ShakeRotation(SHAKE_DEGREES, SHAKE_SECONDS, SHAKE_VIBRATO).WhenComplete(HandleShakeComplete);
    }

    /// <summary>Hides a weak ledge that has shaken long enough.</summary>
    public void HandleShakeComplete()
    {
        platformSpriteRenderer.Sprite = null;
        platformSpriteRenderer.IsEnabled = false;
    }
}
