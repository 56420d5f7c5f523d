namespace Framework.Extensions;

/// <summary>The base of machines with taps. A tap runs for a while when its button is pressed, and fills the cup below it.</summary>
public abstract partial class PouringMachine : Prop
{
    private protected abstract Tap[] Taps { get; }

    /// <summary>How many units a second run into a cup.</summary>
    private protected abstract float FillingSpeed { get; }

    /// <summary>How many seconds a tap runs after a press.</summary>
    private protected abstract float WorkDuration { get; }

    protected override void Start()
    {
        foreach (Tap tap in Taps) SetUp(tap);
        BeforeSave(BringStreamsBack); // a stream is a part of its cup, which may be carried to another room
        WhenGone(BringStreamsBack);
    }

    public void StartTap(int index) => StartTap(Taps.ElementAtOrDefault(index));

    /// <summary>Lets a tap run until its time is up, or until the cup below it is full.</summary>
    public void StartTap(Tap? tap)
    {
        if (tap is null or { IsOn: true }) return;
        tap.RaiseBeginPouring();
        tap.IsOn = true;
        tap.Sound.OrNone()?.Play();
        tap.Stream.OrNone()?.Play();
        Restart(ref tap.Working, MachineWorking(tap));
    }

    public void StopTap(int index) => StopTap(Taps.ElementAtOrDefault(index));

    public void StopTap(Tap? tap)
    {
        if (tap is null or { IsOn: false }) return;
        StopRoutine(tap.Working);
        tap.Sound.OrNone()?.Stop();
        tap.RaiseEndPouring();
        tap.Stream.OrNone()?.Stop();
        tap.IsOn = false;
    }

    public void ToggleTap(Tap? tap)
    {
        if (tap is { IsOn: true }) StopTap(tap);
        else StartTap(tap);
    }

    public void StartAllTaps() => Array.ForEach(Taps, StartTap);

    public void StopAllTaps() => Array.ForEach(Taps, StopTap);

    /// <summary>Changes the colour of what runs out of a tap.</summary>
    public void SetJuiceTapColor(int index, Color color)
    {
        if (Taps.ElementAtOrDefault(index) is not { } tap)
        {
            Debug.Log($"There is no juiceTap with this index: {index}");
            return;
        }
        tap.Color = color;
        tap.Tint(color);
    }

    /// <summary>Tints all streams. What is in the cups still gets the colour of its own tap.</summary>
    public void SetEveryJuiceTapColor(Color color) => Array.ForEach(Taps, tap => tap.Tint(color));

    /// <summary>Makes a tap answer its button, and lets it go on if the room was left while it ran.</summary>
    private void SetUp(Tap tap)
    {
        tap.PrepareStream();
        Component placeOfSound = (Component?)tap.CupSocket.OrNone() ?? this; // each tap is heard from where it is
        tap.Sound = placeOfSound.AllocateLoop(tap.SoundWithoutCup);
        WhenPressed(tap.Button, () => ToggleTap(tap));
        WhenRemoved(tap.CupSocket, _ => tap.BringStreamBack());

        bool ranWhenSaved = tap.IsOn;
        if (!ranWhenSaved) return;
        tap.IsOn = false; // otherwise StartTap would take the tap for running
        StartTap(tap);
    }

    /// <summary>Lets a tap run into the cup below, if there is one, and then stops it.</summary>
    private IEnumerator MachineWorking(Tap tap)
    {
        for (float time = 0; time < WorkDuration; time += Time.Delta)
        {
            LiquidItem? cup = tap.Cup;
            tap.UpdateSound(isOverCup: cup is not null);
            if (cup is not null)
            {
                tap.RunInto(cup);
                bool wasThrownAway = cup.GetComponent<Draggable>() is { IsRespawning: true };
                if (wasThrownAway) break;
                float added = cup.ChangeAmount(FillingSpeed, tap.Color); // in this frame
                bool isFull = added <= 0;
                if (isFull) break;
            }
            yield return null;
        }
        StopTap(tap);
    }

    private void BringStreamsBack() => Array.ForEach(Taps, tap => tap.BringStreamBack());
}
