using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A mirror of a riddle with sunlight, or the gem at its end. The sun shines on the first mirror. A finger turns the mirrors so that each
/// throws its ray at the next one, and the last one at the gem. While light falls on the gem, a curtain is open.
/// </summary>
/// <remarks>
/// This component is one of three things:
/// <list type="bullet">
/// <item>a mirror, which has rays below it and a <see cref="nextMirror"/>. The rays are particle systems, so "to play particles" means to
/// throw a ray;</item>
/// <item>the gem, for which <see cref="isEndPoint"/> is set (see <c>CorvelleSecondSunPlay.Gem</c>);</item>
/// <item>a wheel or a spoon, which has neither. A finger can turn it, and that is all.</item>
/// </list>
/// </remarks>
[Saved]
public partial class CorvelleSecondSunPlay : Prop
{
    // For mirrors.
    public bool playParticleOnStart; // whether this is the first mirror, on which the sun shines
    public CorvelleSecondSunPlay? nextMirror; // what this mirror can throw its ray at: another mirror, or the gem

    // Angles of the mirror, in degrees counter-clockwise from its upright position.
    public float minActivateAngle; // from this angle to maxActivateAngle, the ray meets the next mirror; both count from 0 to 360
    public float maxActivateAngle;
    public float minRotatingAngle = -54; // from this angle to maxRotatingAngle, a finger can turn the mirror
    public float maxRotatingAngle = 54;

    public float dragAngleOffset = 90; // degrees to add to the direction from the finger to the mirror, to get the angle of the mirror

    public bool isEndPoint; // whether this is the gem, and not a mirror
    public bool particleIsBeingPlayed; // whether this mirror or gem is lit

    // For the gem.
    public FrameworkEvent OnStartSpin = new(); // light falls on the gem, which begins to spin
    public FrameworkEvent OnStopSpin = new(); // that spin is over; also raised when the light goes, just before the gem spins back

    public ActionAudioControl? touchingSound; // for mirrors: played when the ray meets the next one

    // Each object of a ray also has everything else that shines while the mirror is lit.
    private List<ParticleSystemEntity> _rays = [];
    private SpriteRenderer _turned = null!; // the glass of the mirror, or the gem
    private bool _takesLight = true;

    protected override void Start()
    {
        _rays = GetComponentsBelow<ParticleSystemEntity>(includeInactive: true);
        _turned = GetComponentBelow<SpriteRenderer>()!;
        WhileHeld(GetComponent<Clickable>(), TurnMirrorTo);
        if (isEndPoint) SetUpGem();
        else if (playParticleOnStart || particleIsBeingPlayed) PlayAllParticles();
    }

    /// <summary>Lets light fall on this mirror or gem. A mirror that looks at the next one throws the light on.</summary>
    public void TurnOn()
    {
        if (!_takesLight) return;
        if (isEndPoint) LightGem();
        else LightMirror();
    }

    /// <summary>Takes the light away from this mirror or gem, and so from all that come after it.</summary>
    public void TurnOff()
    {
        if (isEndPoint) DarkenGem();
        else DarkenMirror();
    }

    /// <summary>Lights the mirror and shows its ray, but doesn't light the next mirror. What has no ray stays dark.</summary>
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

    /// <summary>Darkens the mirror and hides its ray, but doesn't darken the next mirror.</summary>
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
        float angle = _turned.Transform.LocalAngle; // from 0 to 360
        return minActivateAngle < angle && angle < maxActivateAngle;
    }

    /// <summary>
    /// Sets whether light can fall on this mirror or gem from now on. What is lit already stays lit. Nothing in the game calls this, but
    /// saved events may.
    /// </summary>
    public void SetParticleState(bool isActive) => _takesLight = isActive;

    private void LightMirror()
    {
        PlayAllParticles();
        if (particleIsBeingPlayed && CanPlayParticleSystem()) LightNextMirror();
    }

    private void DarkenMirror()
    {
        StopAllParticles();
        nextMirror.OrNone()?.TurnOff();
    }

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
