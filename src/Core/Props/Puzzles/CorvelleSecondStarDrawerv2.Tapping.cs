namespace Framework.Custom;

// Drawing by taps: a tapped star pulses until the child taps another one. Then a line connects the two.
public partial class CorvelleSecondStarDrawerv2
{
    private const float PULSE_SCALE = 1.3f;
    private const float PULSES_PER_SECOND = 1.6f; // growing is one, shrinking the next

    private readonly List<Pulse> _pulses = [];

    private void TapStar(Nodes star, Vector2 finger)
    {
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

        AddTappableLine(star);
        Connect(star, partner);
        star.wasTapped = false;
        partner.wasTapped = false;
        StopPulse(partner);
    }

    private void StartPulse(Nodes star)
    {
        Transform picture = star.selfClickable.Transform;
        Vector3 usualScale = picture.LocalScale;
        _pulses.Add(new Pulse(star, StartRoutine(IE_Pulse(picture, usualScale)), usualScale));
    }

    private void StopPulse(Nodes star)
    {
        if (_pulses.Find(pulse => pulse.Star == star) is not { } found) return;
        StopRoutine(found.Routine);
        star.selfClickable.Transform.LocalScale = found.UsualScale;
        _pulses.Remove(found);
    }

    private void StopAllPulses()
    {
        foreach (Pulse pulse in _pulses.ToArray()) StopPulse(pulse.Star);
    }

    private IEnumerator IE_Pulse(Transform picture, Vector3 usualScale)
    {
        Vector3 from = usualScale;
        Vector3 to = usualScale * PULSE_SCALE;
        for (float share = 0; ; share += Time.Delta * PULSES_PER_SECOND)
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

    private sealed record Pulse(Nodes Star, Routine? Routine, Vector3 UsualScale);
}
