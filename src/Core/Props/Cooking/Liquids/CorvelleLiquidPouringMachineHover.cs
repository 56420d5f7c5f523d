namespace Framework.Extensions;

/// <summary>
/// A drinks machine whose taps fill whatever cup is below them while they run, whether it stands there or is held in a finger.
/// </summary>
[Saved]
public partial class CorvelleLiquidPouringMachineHover : Prop
{
    // Saved in this order, under these names.
    public JuiceTap[] juiceTaps = [];
    public float fillingSpeed;     // units a second
    public float workDuration = 5; // seconds

    protected override void Start()
    {
        foreach (JuiceTap tap in juiceTaps) SetUp(tap);
        BeforeSave(PutEveryPsBack); // a cup may be carried off to another room
        WhenGone(PutEveryPsBack);
    }

    public void StartTap(int index) => StartTap(juiceTaps.ElementAtOrDefault(index));

    /// <summary>It runs until its time is up, or a cup below is full.</summary>
    public void StartTap(JuiceTap? tap)
    {
        if (tap is null or { isOn: true }) return;
        tap.TellBegin();
        tap.isOn = true;
        tap.soundAC.OrNone()?.Play();
        tap.particleSystem.OrNone()?.Play();
        Restart(ref tap.Working, MachineWorking(tap));
    }

    public void StopTap(int index) => StopTap(juiceTaps.ElementAtOrDefault(index));

    public void StopTap(JuiceTap? tap)
    {
        if (tap is null or { isOn: false }) return;
        StopRoutine(tap.Working);
        tap.soundAC.OrNone()?.Stop();
        tap.TellEnd();
        tap.particleSystem.OrNone()?.Stop();
        tap.isOn = false;
    }

    public void ToggleTap(JuiceTap? tap)
    {
        if (tap is { isOn: true }) StopTap(tap);
        else StartTap(tap);
    }

    public void StartAllTaps() => Array.ForEach(juiceTaps, StartTap);

    public void StopAllTaps() => Array.ForEach(juiceTaps, StopTap);

    public void SetJuiceTapColor(int index, Color color)
    {
        if (juiceTaps.ElementAtOrDefault(index) is not { } tap)
        {
            Debug.Log($"There is no juiceTap with this index: {index}");
            return;
        }
        tap.color = color;
        tap.Tint(color);
    }

    /// <summary>Only the streams: what runs into cups keeps each tap's own colour.</summary>
    public void SetEveryJuiceTapColor(Color color) => Array.ForEach(juiceTaps, tap => tap.Tint(color));

    private void SetUp(JuiceTap tap)
    {
        tap.owner = this;
        tap.draggable = null;
        tap.Tint(tap.color);
        tap.FindStream();
        if (tap.withoutCupPouringSound != null)
        {
            tap.soundAC = SoundManager.GetSoundManager()
                ?.Allocate(tap.withoutCupPouringSound, lockController: true, is3D: true, (tap.socket.OrNone() ?? this as Component).Transform);
            tap.soundAC?.Loop = true;
        }
        WhenPressed(tap.clickable, () => ToggleTap(tap));
        WhenRemoved(tap.socket, _ => tap.PutPsBack());
        if (tap.socket is { } socket)
        {
            socket.onEnteringOverSocket += tap.Socket_onEnteringOverSocket;
            socket.onExitingFromSocket += tap.Socket_onExitingFromSocket;
            WhenGone(() =>
            {
                socket.onEnteringOverSocket -= tap.Socket_onEnteringOverSocket;
                socket.onExitingFromSocket -= tap.Socket_onExitingFromSocket;
            });
        }

        if (!tap.isOn) return;
        tap.isOn = false; // it was left running
        StartTap(tap);
    }

    private IEnumerator MachineWorking(JuiceTap tap)
    {
        for (float time = 0; time < workDuration; time += Time.Delta)
        {
            LiquidItem? cup = tap.Cup;
            tap.SoundAsOver(cup);
            if (cup is not null)
            {
                tap.PutPsInside(cup);
                bool isGrowingBack = cup.GetComponent<Draggable>() is { IsRespawning: true };
                if (isGrowingBack || cup.ChangeAmount(fillingSpeed, tap.color) <= 0) break;
            }
            yield return null;
        }
        StopTap(tap);
    }

    private void PutEveryPsBack() => Array.ForEach(juiceTaps, tap => tap.PutPsBack());
}
