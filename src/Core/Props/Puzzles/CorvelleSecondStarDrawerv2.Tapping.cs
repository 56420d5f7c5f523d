namespace Framework.Custom;

// Drawing by taps: a tapped star pulses until the child taps another one. Then a line connects the two.
public partial class CorvelleSecondStarDrawerv2
{
    private const float PULSE_SCALE = 1.3f;
    private const float GROWTH_PER_SECOND = 1.6f; // a star reaches the full pulse in 0.6 seconds, and shrinks again in as many

    private readonly List<ClickableWithCoroutine> _pulses = [];

    /// <summary>
    /// Answers a tap: if another star waits, a line connects the two. If not, this star begins to wait, or no longer waits. The line that
    /// the finger has begun by pressing the star is gone by now, because <see cref="EndLine"/> is called before this.
    /// </summary>
    private void TapStar(Nodes star, Vector2 finger)
    {
        // A quick drag to another star counts as a tap, too. Its line has been drawn already.
        bool wasQuickDrag = FindOtherStarAt(finger, star) is not null;
        if (wasQuickDrag) return;

        star.wasTapped = !star.wasTapped;
        if (!star.wasTapped)
        {
            StopPulse(star);
            return;
        }
        if (nodes.Find(other => other != star && other.wasTapped) is not { } partner)
        {
            StartPulse(star);
            return;
        }

        Connect(star, partner, AddTappableLine(star));
        star.wasTapped = false;
        partner.wasTapped = false;
        StopPulse(partner); // the star that was tapped last hasn't begun to pulse
    }

    private void StartPulse(Nodes star)
    {
        Transform picture = star.selfClickable.Transform;
        Vector3 usualScale = picture.LocalScale;
        Routine? routine = StartRoutine(IE_Pulse(picture, usualScale));
        _pulses.Add(new ClickableWithCoroutine(star.selfClickable, routine, usualScale));
    }

    private void StopPulse(Nodes star)
    {
        if (_pulses.Find(pulse => pulse.selfClickable == star.selfClickable) is { } found) Stop(found);
    }

    private void StopAllPulses()
    {
        foreach (ClickableWithCoroutine pulse in _pulses.ToArray()) Stop(pulse);
    }

    private void Stop(ClickableWithCoroutine pulse)
    {
        StopRoutine(pulse.selfCoroutine);
        pulse.selfClickable.Transform.LocalScale = pulse.DefaultScale;
        _pulses.Remove(pulse);
    }

    private IEnumerator IE_Pulse(Transform picture, Vector3 usualScale)
    {
        Vector3 from = usualScale;
        Vector3 to = usualScale * PULSE_SCALE;
        for (float share = 0; ; share += Time.Delta * GROWTH_PER_SECOND)
        {
            if (share >= 1)
            {
                share = 0;
                (from, to) = (to, from);
            }
            picture.LocalScale = Vector3.Lerp(from, to, share);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>A star that pulses.</summary>
    private sealed record ClickableWithCoroutine(Clickable selfClickable, Routine? selfCoroutine, Vector3 DefaultScale);
}
