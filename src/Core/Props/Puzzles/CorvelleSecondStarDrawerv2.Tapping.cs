namespace Framework.Custom;

// A tapped star pulses until another one is tapped, and a line joins them.
public partial class CorvelleSecondStarDrawerv2
{
    private const float PULSE_SIZE = 1.3f;
    private const float PULSES_PER_SECOND = 1.6f;

    private readonly List<ClickableWithCoroutine> tappedStarAnimation = [];

    // A quick drag to another star is no tap on this one.
    private void SelfClickable_onPointerTap(UpInputData tap)
    {
        var star = (Clickable)tap.target;
        Nodes node = GetNodeByClickable(star);
        if (ClosestStar(star, tap.worldPosition) is not null) return;

        node.wasTapped = !node.wasTapped;
        if (!node.wasTapped)
        {
            StopPulse(star);
            return;
        }
        if (nodes.Find(other => other != node && other.wasTapped) is not { } partner)
        {
            Vector3 size = star.Transform.LocalScale;
            tappedStarAnimation.Add(new(star, StartRoutine(ShakeEffect(star, size)), size));
            return;
        }

        heldTempLinesv2.Add(new LinePoints { leftNode = node, lineClickable = AddTappableLine(node) });
        Join(node, partner);
        node.wasTapped = false;
        partner.wasTapped = false;
        StopPulse(partner.selfClickable);
    }

    private void StopPulse(Clickable star)
    {
        if (tappedStarAnimation.Find(pulse => pulse.selfClickable == star) is not { } found) return;
        StopRoutine(found.selfCoroutine);
        star.Transform.LocalScale = found.DefaultScale;
        tappedStarAnimation.Remove(found);
    }

    private IEnumerator ShakeEffect(Clickable star, Vector3 size)
    {
        Vector3 from = size;
        Vector3 to = size * PULSE_SIZE;
        for (float t = 0; ; t += Time.Delta * PULSES_PER_SECOND)
        {
            if (t >= 1) (t, from, to) = (0, to, from);
            star.Transform.LocalScale = Vector3.Lerp(from, to, t);
            yield return Wait.NextFrame;
        }
    }

    private sealed record ClickableWithCoroutine(Clickable selfClickable, Routine? selfCoroutine, Vector3 DefaultScale);
}
