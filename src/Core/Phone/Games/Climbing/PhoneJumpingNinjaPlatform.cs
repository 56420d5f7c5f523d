using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A ledge that holds, crumbles under the climber, or is no place to stand on.</summary>
[Saved]
public class PhoneJumpingNinjaPlatform : Behaviour
{
    private const float TIME_BONUS_CONST = 0.3f; // seconds
    private const float SHAKES_FOR = 1; // seconds
    private const float SHAKES_BY = 10; // degrees
    private const int VIBRATO = 20;

    public PlatformType currentPlatformType;
    public SpriteRenderer platformSpriteRenderer = null!;
    public ParticleSystemEntity[] landingParticleEntitys = []; // for each kind, by its number
    public ActionAudioControl[] landingAudioControls = [];

    private PhoneJumpingNinja? _phoneJumpingNinja;
    private ParticleSystemEntity? _currentParticleSystemEntity;
    private ActionAudioControl? _currentAudioControl;

    public enum PlatformType { Normal = 0, Weak = 1, Prohibited = 2 }

    protected override void WhenCreated() => _phoneJumpingNinja = GetComponentAbove<PhoneJumpingNinja>(includeInactive: true);

    public PlatformType RandomizePlatform(bool cantBeProhibited)
    {
        currentPlatformType =
            (PlatformType)Chance.Range(0, (int)(cantBeProhibited ? PlatformType.Prohibited : PlatformType.Prohibited + 1));
        ResetPlatform();
        ChangeToCurrentPlatformType();
        return currentPlatformType;
    }

    public void ResetPlatform()
    {
        Transform.KillTweens();
        Transform.LocalEulerAngles = Vector3.Zero;
        _currentParticleSystemEntity.OrNone()?.StopAndClear();
        _currentAudioControl.OrNone()?.Revert();
    }

    public void ChangeToCurrentPlatformType()
    {
        PhoneJumpingNinja.Platform? look = Array.FindLast(_phoneJumpingNinja?.platforms ?? [], it => it.type == currentPlatformType);
        if (look is not null) platformSpriteRenderer.Sprite = look.platformSprite;
        platformSpriteRenderer.IsEnabled = true;
        _currentParticleSystemEntity = landingParticleEntitys.ElementAtOrDefault((int)currentPlatformType);
        _currentAudioControl = landingAudioControls.ElementAtOrDefault((int)currentPlatformType);
    }

    public void ForceChangeToNormal()
    {
        currentPlatformType = PlatformType.Normal;
        ResetPlatform(); // a crumbling one would still vanish
        ChangeToCurrentPlatformType();
    }

    public void CharacterLandedOnMe()
    {
        _currentParticleSystemEntity.OrNone()?.Play();
        _currentAudioControl.OrNone()?.Execute();
        if (currentPlatformType == PlatformType.Prohibited)
        {
            _phoneJumpingNinja?.CharacterFell();
            return;
        }
        if (currentPlatformType == PlatformType.Weak) LandedOnAWeakPlatform();
        _phoneJumpingNinja?.Landed(TIME_BONUS_CONST);
    }

    public void LandedOnAWeakPlatform()
    {
        _phoneJumpingNinja?.WillFallUnlessJumps();
        Transform.ShakeRotation(SHAKES_BY, SHAKES_FOR, VIBRATO).WhenComplete(HandleShakeComplete);
    }

    public void HandleShakeComplete()
    {
        platformSpriteRenderer.Sprite = null;
        platformSpriteRenderer.IsEnabled = false;
    }
}
