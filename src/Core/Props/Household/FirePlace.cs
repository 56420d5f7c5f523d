using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A fireplace, which a tap lights and puts out. Each log in it burns for a while and vanishes. With the last one, the fire goes out.
/// </summary>
/// <remarks>
/// There is another kind, with <see cref="workingWhenFull"/>. No tap lights that: it burns exactly while there are as many logs as fit.
/// It is lit by the last log that is put in, and goes out when a log is taken out or has burnt down.
/// </remarks>
[Saved]
public partial class FirePlace : Prop
{
    public Clickable clickable = null!; // what a finger taps
    public Socket socket = null!; // holds the logs
    public ActionParticleSystemControl[] firePsControl = []; // see Sparks and Flare
    public ActionAudioControl fireAudioControl = null!; // the crackling, which Execute starts and Revert ends
    public bool workingWhenFull; // whether the fire burns exactly while there are as many logs as fit

    // The fire was lit or put out: by a tap, by a log that was put in or taken out, or by ToggleFire. One that burns down raises neither.
    public FrameworkEvent onFireOn = new();
    public FrameworkEvent onFireOff = new();

    public List<Log> logs = []; // those that have begun to burn
    public float destroyDelayTime = 10; // seconds that a log burns
    public bool fireIsOn;

    /// <summary>For each log that lies here, the call that stops listening for taps on it.</summary>
    private readonly Dictionary<SocketHandlerBase, Action> _tapEnds = [];

    /// <summary>Fly up while the fire burns.</summary>
    private ActionParticleSystemControl Sparks => firePsControl[0];

    /// <summary>Is seen when the fire gets another log.</summary>
    private ActionParticleSystemControl Flare => firePsControl[1];

    protected override void Start()
    {
        WhenTapped(clickable, AnswerTap);
        foreach (SocketHandlerBase item in socket.Elements) ListenForTapsOn(item);
        WhenReceived(socket, Socket_OnReceived);
        WhenRemoved(socket, Socket_OnRemoved);
        BeforeSave(UpdateRemainingTimes);
        if (!fireIsOn) return;
        if (socket.Count == 0) GoOut();
        else BurnAllLogs();
    }

    public void RemoveLogFromList(Log log) => logs.Remove(log);

    /// <summary>Lights the fire, or puts it out.</summary>
    public void ToggleFire()
    {
        if (fireIsOn) PutOut();
        else Light();
    }

    private void AnswerTap()
    {
        if (!workingWhenFull && socket.Count > 0) ToggleFire();
    }

    private void Socket_OnReceived(SocketHandlerBase item)
    {
        DropWhatLiesOn(item);
        ListenForTapsOn(item);
        if (fireIsOn)
        {
            Flare.Execute();
            Burn(item);
        }
        else if (workingWhenFull && socket.IsFull)
        {
            Light();
        }
    }

    private void Socket_OnRemoved(SocketHandlerBase item)
    {
        if (_tapEnds.Remove(item, out Action? endTaps)) endTaps();
        if (FindRecord(item) is { } log)
        {
            log.StopBurning();
            RemoveLogFromList(log);
        }
        if (!fireIsOn) return;
        if (workingWhenFull)
        {
            PutOut();
            item.GetComponent<ActionParticleSystemControl>()?.Execute(); // such as smoke from the log that was taken
        }
        else if (socket.Count == 0)
        {
            GoOut();
        }
    }

    /// <summary>Lets a tap on a log count as one on the fireplace, whose opening the log hides.</summary>
    private void ListenForTapsOn(SocketHandlerBase item)
    {
        if (!_tapEnds.ContainsKey(item)) _tapEnds[item] = WhenTapped(item.GetComponent<Draggable>(), AnswerTap);
    }

    private void UpdateRemainingTimes()
    {
        foreach (Log log in logs) log.UpdateRemainingTime();
    }

    private void Light()
    {
        fireIsOn = true;
        Sparks.Execute();
        fireAudioControl.Execute();
        BurnAllLogs();
        onFireOn?.Invoke();
    }

    private void PutOut()
    {
        GoOut();
        onFireOff?.Invoke();
    }

    /// <summary>Ends the fire without an event.</summary>
    private void GoOut()
    {
        fireIsOn = false;
        foreach (Log log in logs) log.StopBurning();
        foreach (ActionParticleSystemControl particles in firePsControl) particles.Revert();
        fireAudioControl.Revert();
    }

    private void BurnAllLogs()
    {
        foreach (SocketHandlerBase item in socket.Elements) Burn(item);
    }

    private void Burn(SocketHandlerBase item)
    {
        if (FindRecord(item) is { } log) log.StartBurning();
        else if (item.GetComponent(out Draggable? draggable)) logs.Add(new Log(draggable, this));
    }

    /// <summary>Returns null if the item hasn't begun to burn.</summary>
    private Log? FindRecord(SocketHandlerBase item) => logs.Find(log => log.draggable == item.GetComponent<Draggable>());

    /// <summary>Lets toys fall down that lay on a log when it was put into the fireplace.</summary>
    private static void DropWhatLiesOn(SocketHandlerBase item)
    {
        if (item is not DraggableSocketHandler { snapModules: [{ transform: { } picture }, ..] }) return;
        foreach (Draggable load in picture.GetComponentsBelow<Draggable>())
        {
            load.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Dynamic;
            load.BeginFall();
        }
    }
}
