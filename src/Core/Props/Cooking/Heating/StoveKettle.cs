using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// What a ring does with its kettle, also with one in the pan there: with enough water it whistles on the fire, and taken off
/// soon calms down.
/// </summary>
[Saved]
public class StoveKettle : Prop
{
    private const float BOILS_AFTER = 3; // seconds
    private const float COOLS_AFTER = 5; // seconds

    public Draggable? draggable; // the kettle that was on the ring last
    public float amountValue = 0.35f; // with less water it stays silent
    public ActionAudioControl? whistleSound;

    private Socket _socket = null!;
    private Routine? _boiling;
    private Routine? _cooling;
    private Action? _forgetPan;

    protected override void Start()
    {
        _socket = GetRequiredComponent<Socket>();
        WhenReceived(_socket, Socket_OnReceived);
        WhenRemoved(_socket, _ => Socket_OnRemoved());
        ListenToPan(_socket.Elements.FirstOrDefault());
        BeforeSave(CoolAtOnceIfCooling);
        if (_socket.Count > 0 && whistleSound is not { isOn: true }) Play(); // the room was left before it boiled
    }

    /// <summary>The ring was lit, or has got a kettle: that boils after a while.</summary>
    public void Play() => Restart(ref _boiling, IE_Boil());

    /// <summary>The ring went out, or its kettle was taken: that cools after a while.</summary>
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

    private void ListenToPan(SocketHandlerBase? item)
    {
        _forgetPan?.Invoke();
        Socket? pan = item.OrNone()?.GetComponentBelow<Socket>(includeInactive: true);
        _forgetPan = WhenReceived(pan, thing => { if (IsKettle(thing)) Play(); }) +
            WhenRemoved(pan, thing => { if (IsKettle(thing)) Stop(); });
    }

    private IEnumerator IE_Boil()
    {
        if (_socket.GetComponentsBelow<Draggable>().Find(IsKettle) is not { } kettle) yield break;
        if (kettle != draggable) CoolAtOnceIfCooling(); // the other one
        draggable = kettle;
        bool isFull = kettle.GetComponentBelow<LiquidItem>()?.amount > amountValue;
        if (!isFull || GetComponent<DataHolderBool>()?.CheckAnyTrue() != true) yield break;
        StopRoutine(_cooling); // back in time, it never stopped steaming
        yield return Wait.Seconds(BOILS_AFTER);
        SteamOf(kettle)?.Execute();
        whistleSound.OrNone()?.Execute();
    }

    private IEnumerator IE_Cool()
    {
        if (!IsKettle(draggable)) yield break;
        StopRoutine(_boiling);
        yield return Wait.Seconds(COOLS_AFTER);
        Cool();
    }

    // Saved in between, it would steam and whistle for ever.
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

    private bool IsOnAnotherRing(Draggable? kettle) => kettle.OrNone()?.GetComponentAbove<StoveKettle>() is { } ring && ring != this;

    private static bool IsKettle(Component? thing) =>
        thing.OrNone()?.GetComponent<DataHolderString>()?.ValueExists(Stove.KettleDataHolderStringValue, contains: true) == true;

    private static ActionParticleSystemControl? SteamOf(Draggable? kettle) =>
        kettle.OrNone()?.GetComponent<ActionParticleSystemControl>();
}
