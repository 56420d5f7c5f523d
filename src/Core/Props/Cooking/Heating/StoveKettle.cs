using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Makes a kettle steam and whistle on a lit ring, if there is enough water in it. The kettle may also stand in a pan on the ring. Taken
/// off, it steams and whistles on for a while.
/// </summary>
[Saved]
public class StoveKettle : Prop
{
    private const float SECONDS_TO_BOIL = 3;
    private const float SECONDS_TO_COOL = 5;

    public Draggable? draggable; // the kettle that was on the ring last
    public float amountValue = 0.35f; // a kettle boils only if it holds more water than this
    public ActionAudioControl? whistleSound;

    private Socket _socket = null!;
    private Routine? _boiling;
    private Routine? _cooling;
    private Action? _forgetPan; // ends the listening to the pan on the ring

    protected override void Start()
    {
        _socket = GetRequiredComponent<Socket>();
        WhenReceived(_socket, Socket_OnReceived);
        WhenRemoved(_socket, _ => Socket_OnRemoved());
        ListenToPan(_socket.Elements.FirstOrDefault());
        BeforeSave(CoolAtOnceIfCooling);
        if (_socket.Count > 0 && whistleSound is not { isOn: true }) Play(); // the room was left before the kettle boiled
    }

    /// <summary>Lets the kettle boil after a while. Call this when the ring was lit.</summary>
    public void Play() => Restart(ref _boiling, IE_Boil());

    /// <summary>Lets the kettle cool after a while. Call this when the ring was switched off.</summary>
    public void Stop()
    {
        if (IsActiveAndEnabled) Restart(ref _cooling, IE_Cool());
    }

    private void Socket_OnReceived(SocketHandlerBase item)
    {
        ListenToPan(item);
        Play();
    }

    private void Socket_OnRemoved()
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
        if (_socket.GetComponentsBelow<Draggable>().Find(IsKettle) is not { } kettle) yield break;
        if (kettle != draggable) CoolAtOnceIfCooling(); // the former kettle
        draggable = kettle;
        bool hasEnoughWater = kettle.GetComponentBelow<LiquidItem>()?.amount > amountValue;
        if (!hasEnoughWater || !IsLit()) yield break;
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

    // Content keeps the value up to date: the ring has no other component that this one could ask.
    private bool IsLit() => GetComponent<DataHolderBool>()?.CheckAnyTrue() == true;

    private bool IsOnAnotherRing(Draggable? kettle) => kettle.OrNone()?.GetComponentAbove<StoveKettle>() is { } ring && ring != this;

    private static bool IsKettle(Component? thing) =>
        thing.OrNone()?.GetComponent<DataHolderString>()?.ValueExists(Stove.KettleDataHolderStringValue, contains: true) == true;

    private static ActionParticleSystemControl? SteamOf(Draggable? kettle) =>
        kettle.OrNone()?.GetComponent<ActionParticleSystemControl>();
}
