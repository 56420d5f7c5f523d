using Framework.Actions;

namespace Framework.Custom;

// The gem, which opens its curtain while light falls on it. The curtain's object has the action that opens it, and conditions that shut it.
public partial class CorvelleSecondSunPlay
{
    private const float LIT_GEM_ANGLE = 720; // degrees: the gem makes two turns when light falls on it, and two back when the light is gone
    private const float GEM_SPIN_SECONDS = 1;

    private ActionGameObjectAnimator? _curtain;
    private Work _gemSpin = null!;
    private float _gemAngle; // degrees

    private void SetUpGem()
    {
        _curtain = GetComponentBelow<ActionGameObjectAnimator>();
        _gemSpin = new Work(this, IE_SpinGem);
        _gemAngle = particleIsBeingPlayed ? LIT_GEM_ANGLE : 0;
    }

    private void LightGem()
    {
        if (particleIsBeingPlayed) return;
        particleIsBeingPlayed = true;
        _gemSpin.BreakOff();
        OnStartSpin?.Invoke();
        _gemSpin.Begin();
    }

    private void DarkenGem()
    {
        if (!particleIsBeingPlayed) return;
        particleIsBeingPlayed = false;
        _gemSpin.BreakOff();
        OnStopSpin?.Invoke();
        _gemSpin.Begin();
    }

    /// <summary>Spins the gem forwards and opens the curtain if the gem is lit, or spins it back and shuts the curtain.</summary>
    private IEnumerator IE_SpinGem()
    {
        bool isLit = particleIsBeingPlayed;
        float start = _gemAngle;
        float end = isLit ? LIT_GEM_ANGLE : 0;
        yield return Progress.Over(GEM_SPIN_SECONDS, share => TurnGemTo(Maths.Lerp(start, end, share)));

        if (isLit)
        {
            _curtain.OrNone()?.Execute();
            OnStopSpin?.Invoke();
        }
        else
        {
            // Content has wired these conditions to call Revert if the curtain is open. On a shut one, Revert would play all its pictures.
            _curtain.OrNone()?.GetComponent<ActionConditions>()?.Execute();
        }
    }

    private void TurnGemTo(float angle)
    {
        _gemAngle = angle;
        _turned.Transform.LocalEulerAngles = new Vector3(0, 0, angle);
    }
}
