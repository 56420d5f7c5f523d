using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A mirror that turns after the finger. Lit, it throws its ray wherever it looks, and so lights the next one. At the end of
/// the row is a gem, which spins and opens a curtain.
/// </summary>
[Saved]
public class CorvelleSecondSunPlay : Prop
{
    private const float TWO_TURNS = 720; // degrees
    private const float SPINS_FOR = 1; // seconds

    public bool playParticleOnStart; // the sun itself shines on it
    public CorvelleSecondSunPlay? nextMirror;
    // Where it meets the next one, from 0 to 360.
    public float minActivateAngle;
    public float maxActivateAngle;
    public float minRotatingAngle = -54;
    public float maxRotatingAngle = 54;
    public float dragAngleOffset = 90;
    public bool isEndPoint;
    public bool particleIsBeingPlayed; // light falls on it
    public FrameworkEvent OnStartSpin = new();
    public FrameworkEvent OnStopSpin = new();
    public ActionAudioControl? touchingSound;

    private List<ParticleSystemEntity> sunRay = [];
    private SpriteRenderer gem = null!; // or the mirror's glass
    private ActionGameObjectAnimator? curtain;
    private Work rotatingCoroutine = null!;
    private bool isEnabled = true;
    private float _spunTo;

    protected override void Start()
    {
        sunRay = GetComponentsBelow<ParticleSystemEntity>(includeInactive: true);
        gem = GetComponentBelow<SpriteRenderer>()!;
        curtain = GetComponentBelow<ActionGameObjectAnimator>();
        rotatingCoroutine = new Work(this, RotateAnimation);
        WhenHeld(GetComponent<Clickable>(), Turn);

        if (isEndPoint) _spunTo = particleIsBeingPlayed ? TWO_TURNS : 0;
        else if (playParticleOnStart || particleIsBeingPlayed) PlayAllParticles();
    }

    public void TurnOn()
    {
        if (!isEnabled) return;
        if (isEndPoint)
        {
            if (!particleIsBeingPlayed) Spin(isLit: true, OnStartSpin);
            return;
        }
        PlayAllParticles();
        if (nextMirror == null || !particleIsBeingPlayed || !CanPlayParticleSystem()) return;
        touchingSound.OrNone()?.Execute();
        nextMirror.TurnOn();
    }

    public void TurnOff()
    {
        if (!isEndPoint)
        {
            StopAllParticles();
            nextMirror.OrNone()?.TurnOff();
        }
        else if (particleIsBeingPlayed)
        {
            Spin(isLit: false, OnStopSpin);
        }
    }

    public void PlayAllParticles() => SetRay(isOn: true);

    public void StopAllParticles() => SetRay(isOn: false);

    /// <summary>Whether it looks at the next one.</summary>
    public bool CanPlayParticleSystem()
    {
        float angle = gem.Transform.LocalAngle;
        return angle > minActivateAngle && angle < maxActivateAngle;
    }

    /// <summary>Something before it may keep the light away from now on.</summary>
    public void SetParticleState(bool isActive) => isEnabled = isActive;

    private void Turn(Vector2 finger)
    {
        Vector2 arm = gem.Transform.PositionXY - finger;
        float angle = Maths.DeltaAngle(0, MathF.Atan2(arm.Y, arm.X) * Maths.DEGREES_PER_RADIAN + dragAngleOffset);
        gem.Transform.LocalAngle = Math.Clamp(angle, minRotatingAngle, maxRotatingAngle);

        if (nextMirror == null) return;
        if (!CanPlayParticleSystem())
        {
            nextMirror.TurnOff();
        }
        else if (particleIsBeingPlayed && !nextMirror.particleIsBeingPlayed)
        {
            touchingSound.OrNone()?.Execute();
            nextMirror.TurnOn();
        }
    }

    // What shines along with a ray lies on the same object.
    private void SetRay(bool isOn)
    {
        if (sunRay.Count == 0) return;
        foreach (ParticleSystemEntity ray in sunRay)
        {
            if (isOn) ray.GameObject.IsActiveSelf = true;
            if (isOn) ray.Play();
            else if (particleIsBeingPlayed) ray.StopAndClear();
            if (!isOn) ray.GameObject.IsActiveSelf = false;
        }
        particleIsBeingPlayed = isOn;
    }

    private void Spin(bool isLit, FrameworkEvent? told)
    {
        particleIsBeingPlayed = isLit;
        rotatingCoroutine.BreakOff();
        told?.Invoke();
        rotatingCoroutine.Begin();
    }

    private IEnumerator RotateAnimation()
    {
        float start = _spunTo;
        float end = particleIsBeingPlayed ? TWO_TURNS : 0;
        yield return Progress.Over(SPINS_FOR, way => TurnGemTo(Maths.Lerp(start, end, way)));

        if (end == 0)
        {
            curtain.OrNone()?.GetComponent<ActionConditions>()?.Execute();
            yield break;
        }
        curtain.OrNone()?.Execute();
        OnStopSpin?.Invoke();
    }

    private void TurnGemTo(float angle) => gem.Transform.LocalEulerAngles = new Vector3(0, 0, _spunTo = angle);
}
