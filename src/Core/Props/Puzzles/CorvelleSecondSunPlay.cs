using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A mirror of a riddle with sunlight, or the gem at its end. The sun shines on the first mirror. A finger turns the mirrors so that each
/// throws its ray at the next one, and the last one at the gem. While light falls on the gem, a curtain is open.
/// </summary>
/// <remarks>
/// The rays are particle systems. So "to play particles" means to throw a ray. Wheels and spoons that a finger turns have this component, too:
/// they are mirrors without a ray, and are never lit. This file is about mirrors, and <c>CorvelleSecondSunPlay.Gem</c> about the gem.
/// </remarks>
[Saved]
public partial class CorvelleSecondSunPlay : Prop
{
    // For mirrors.
    public bool playParticleOnStart; // whether this is the first mirror, on which the sun shines
    public CorvelleSecondSunPlay? nextMirror; // what this mirror can throw its ray at: another mirror, or the gem

    // Between these two angles of the mirror, its ray meets the next one. In degrees from 0 to 360.
    public float minActivateAngle;
    public float maxActivateAngle;

    // How far a finger can turn the mirror, in degrees.
    public float minRotatingAngle = -54;
    public float maxRotatingAngle = 54;

    public float dragAngleOffset = 90; // degrees between the direction of the finger and the angle of the mirror

    public bool isEndPoint; // whether this is the gem, and not a mirror
    public bool particleIsBeingPlayed; // whether this mirror or gem is lit

    // For the gem. It starts to spin when light falls on it. It has stopped after two turns, or when the light is gone.
    public FrameworkEvent OnStartSpin = new();
    public FrameworkEvent OnStopSpin = new();

    public ActionAudioControl? touchingSound; // for mirrors: played when the ray meets the next one

    // Each object of a ray also has everything else that shines while the mirror is lit. Wheels and spoons have no rays.
    private List<ParticleSystemEntity> _rays = [];
    private SpriteRenderer _turned = null!; // the glass of the mirror, or the gem
    private bool _takesLight = true;

    protected override void Start()
    {
        _rays = GetComponentsBelow<ParticleSystemEntity>(includeInactive: true);
        _turned = GetComponentBelow<SpriteRenderer>()!;
        WhileHeld(GetComponent<Clickable>(), TurnMirrorTo);
        if (isEndPoint) StartGem();
        else if (playParticleOnStart || particleIsBeingPlayed) PlayAllParticles();
    }

    /// <summary>Lets light fall on this mirror or gem. A mirror that looks at the next one throws the light on.</summary>
    public void TurnOn()
    {
        if (!_takesLight) return;
        if (isEndPoint)
        {
            if (!particleIsBeingPlayed) LightGem();
            return;
        }
        PlayAllParticles();
        if (particleIsBeingPlayed && CanPlayParticleSystem()) LightNextMirror();
    }

    /// <summary>Takes the light away from this mirror or gem, and so from all that come after it.</summary>
    public void TurnOff()
    {
        if (isEndPoint)
        {
            if (particleIsBeingPlayed) DarkenGem();
            return;
        }
        StopAllParticles();
        nextMirror.OrNone()?.TurnOff();
    }

    /// <summary>Lights the mirror and shows its ray. Without a ray, it stays dark.</summary>
    public void PlayAllParticles()
    {
        if (_rays.Count == 0) return;
        foreach (ParticleSystemEntity ray in _rays)
        {
            ray.GameObject.IsActiveSelf = true;
            ray.Play();
        }
        particleIsBeingPlayed = true;
    }

    /// <summary>Darkens the mirror and hides its ray.</summary>
    public void StopAllParticles()
    {
        if (_rays.Count == 0) return;
        foreach (ParticleSystemEntity ray in _rays)
        {
            if (particleIsBeingPlayed) ray.StopAndClear();
            ray.GameObject.IsActiveSelf = false;
        }
        particleIsBeingPlayed = false;
    }

    /// <summary>Returns whether the mirror is turned towards the next one.</summary>
    public bool CanPlayParticleSystem()
    {
        float angle = _turned.Transform.LocalAngle;
        return angle > minActivateAngle && angle < maxActivateAngle;
    }

    /// <summary>
    /// Sets whether light can fall on this mirror or gem from now on. What is lit already stays lit. Nothing in the game calls this, but saved
    /// events may.
    /// </summary>
    public void SetParticleState(bool isActive) => _takesLight = isActive;

    private void TurnMirrorTo(Vector2 finger)
    {
        Vector2 fromFinger = _turned.Transform.PositionXY - finger;
        float fingerAngle = MathF.Atan2(fromFinger.Y, fromFinger.X) * Maths.DEGREES_PER_RADIAN;
        float angle = Maths.DeltaAngle(0, fingerAngle + dragAngleOffset);
        _turned.Transform.LocalAngle = Math.Clamp(angle, minRotatingAngle, maxRotatingAngle);

        if (nextMirror == null) return;
        bool isTowardsNext = CanPlayParticleSystem();
        if (!isTowardsNext) nextMirror.TurnOff();
        else if (particleIsBeingPlayed && !nextMirror.particleIsBeingPlayed) LightNextMirror();
    }

    private void LightNextMirror()
    {
        if (nextMirror == null) return;
        touchingSound.OrNone()?.Execute();
        nextMirror.TurnOn();
    }
}
