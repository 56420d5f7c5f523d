using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Makes a kettle steam and whistle on a ring of a stove. The kettle may also stand in a pan on the ring.
/// </summary>
/// <remarks>
/// A kettle with enough water boils after it has been on the lit ring for 3 seconds. It goes on until it has been off the ring, or the ring
/// has been out, for 5 seconds.
/// </remarks>
[Saved]
public class StoveKettle : Prop
{
    private const float SECONDS_TO_BOIL = 3;
    private const float SECONDS_TO_COOL = 5;

    public Draggable? draggable; // the kettle that was on the ring last
    public float amountValue = 0.35f; // units of water; a kettle boils only if it holds more than this
    public ActionAudioControl? whistleSound;

    private Socket _ring = null!;
    private Routine? _boiling;
    private Routine? _cooling;
    private Action? _forgetPan; // ends the listening to the pan on the ring

    protected override void Start()
    {
        _ring = GetRequiredComponent<Socket>();
        WhenReceived(_ring, Ring_OnReceived);
        WhenRemoved(_ring, _ => Ring_OnRemoved());
        ListenToPan(_ring.Elements.FirstOrDefault());
        BeforeSave(CoolAtOnceIfCooling);

        bool whistlesAlready = whistleSound is { isOn: true }; // a save keeps this, but not the wait for a kettle to boil
        if (_ring.Count > 0 && !whistlesAlready) Play();
    }

    /// <summary>
    /// Lets a kettle on the ring boil after a while, if it has enough water and the ring is lit. Content calls this when the ring was lit.
    /// </summary>
    public void Play() => Restart(ref _boiling, IE_Boil());

    /// <summary>Lets the kettle cool after a while. Content calls this when the ring was switched off.</summary>
    public void Stop()
    {
        if (IsActiveAndEnabled) Restart(ref _cooling, IE_Cool());
    }

    private void Ring_OnReceived(SocketHandlerBase item)
    {
        ListenToPan(item);
        Play();
    }

    private void Ring_OnRemoved()
    {
        ListenToPan(null);
        Stop();
    }

    /// <summary>Notices a kettle that is put into a pan on the ring, or taken out.</summary>
    /// <param name="item">What is on the ring now.</param>
    private void ListenToPan(SocketHandlerBase? item)
    {
        _forgetPan?.Invoke();
        Socket? pan = item.OrNone()?.GetComponentBelow<Socket>(includeInactive: true);
        _forgetPan = WhenReceived(pan, Pan_OnReceived) + WhenRemoved(pan, Pan_OnRemoved);
    }

    private void Pan_OnReceived(SocketHandlerBase thing)
    {
        if (IsKettle(thing)) Play();
    }

    private void Pan_OnRemoved(SocketHandlerBase thing)
    {
        if (IsKettle(thing)) Stop();
    }

    private IEnumerator IE_Boil()
    {
        if (_ring.GetComponentsBelow<Draggable>().Find(IsKettle) is not { } kettle) yield break;
        TakeOver(kettle);
        if (!HasEnoughWater(kettle) || !IsLit()) yield break;
        StopRoutine(_cooling); // a kettle that is back in time never stops steaming
        yield return Wait.Seconds(SECONDS_TO_BOIL);
        SteamOf(kettle)?.Execute();
        whistleSound.OrNone()?.Execute();
    }

    private IEnumerator IE_Cool()
    {
        if (!IsKettle(draggable)) yield break;
        StopRoutine(_boiling);
        yield return Wait.Seconds(SECONDS_TO_COOL);
        Cool();
    }

    /// <summary>Remembers the kettle on the ring. If it is another one than before, that one stops steaming if it was about to.</summary>
    private void TakeOver(Draggable kettle)
    {
        if (kettle != draggable) CoolAtOnceIfCooling();
        draggable = kettle;
    }

    // A kettle that was saved while it cools would steam and whistle for ever.
    private void CoolAtOnceIfCooling()
    {
        if (_cooling is not { IsRunning: true }) return;
        StopRoutine(_cooling);
        Cool();
    }

    private void Cool()
    {
        whistleSound.OrNone()?.Revert();
        if (!IsOnAnotherRing(draggable)) SteamOf(draggable)?.Revert();
    }

    private bool HasEnoughWater(Draggable kettle) => kettle.GetComponentBelow<LiquidItem>()?.amount > amountValue;

    // Content sets the value beside this component whenever the ring is lit or switched off.
    private bool IsLit() => GetComponent<DataHolderBool>()?.CheckAnyTrue() == true;

    private bool IsOnAnotherRing(Draggable? kettle) => kettle.OrNone()?.GetComponentAbove<StoveKettle>() is { } ring && ring != this;

    private static bool IsKettle(Component? thing) =>
        thing.OrNone()?.GetComponent<DataHolderString>()?.ValueExists(Stove.KettleDataHolderStringValue, contains: true) == true;

    private static ActionParticleSystemControl? SteamOf(Draggable? kettle) =>
        kettle.OrNone()?.GetComponent<ActionParticleSystemControl>();
}
