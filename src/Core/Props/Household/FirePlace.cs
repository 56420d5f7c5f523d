using Framework.Actions;

namespace Framework.Custom;

/// <summary>A hearth: lit, each log in it burns for a while and is gone, and with the last one the fire goes out.</summary>
[Saved]
public partial class FirePlace : Prop
{
    public Clickable clickable = null!;
    public Socket socket = null!;
    public ActionParticleSystemControl[] firePsControl = []; // the fire, and the flare when it gets another log
    public ActionAudioControl fireAudioControl = null!;
    public bool workingWhenFull; // no tap lights it, but the last log that fits, until one is missing
    // Not of a fire that burns down.
    public FrameworkEvent onFireOn = new();
    public FrameworkEvent onFireOff = new();
    public List<Log> logs = []; // those that have begun to burn
    public float destroyDelayTime = 10; // seconds that a log burns
    public bool fireIsOn;

    private readonly Dictionary<SocketHandlerBase, Action> _tapEnds = []; // of the logs in it, which hide its opening

    protected override void Start()
    {
        WhenTapped(clickable, Tap);
        foreach (SocketHandlerBase item in socket.Elements) AnswerTapsOn(item);
        WhenReceived(socket, Hearth_OnReceived);
        WhenRemoved(socket, Hearth_OnRemoved);
        BeforeSave(() => logs.ForEach(log => log.NoteWhatIsLeft()));
        if (fireIsOn && socket.Count == 0) GoOut();
        if (fireIsOn) BurnAll();
    }

    public void RemoveLogFromList(Log log) => logs.Remove(log);

    /// <summary>Lights it or puts it out.</summary>
    public void ToggleFire()
    {
        if (fireIsOn)
        {
            GoOut();
            onFireOff?.Invoke();
            return;
        }
        fireIsOn = true;
        firePsControl[0].Execute();
        fireAudioControl.Execute();
        BurnAll();
        onFireOn?.Invoke();
    }

    private void Tap()
    {
        if (!workingWhenFull && socket.Count > 0) ToggleFire();
    }

    private void Hearth_OnReceived(SocketHandlerBase item)
    {
        DropWhatLiesOn(item);
        AnswerTapsOn(item);
        if (fireIsOn)
        {
            firePsControl[1].Execute();
            Burn(item);
        }
        else if (workingWhenFull && socket.IsFull)
        {
            ToggleFire();
        }
    }

    private void Hearth_OnRemoved(SocketHandlerBase item)
    {
        if (_tapEnds.Remove(item, out Action? endTaps)) endTaps();
        if (RecordOf(item) is { } log)
        {
            log.StopBurning();
            RemoveLogFromList(log);
        }
        if (!fireIsOn) return;
        if (workingWhenFull)
        {
            ToggleFire();
            item.GetComponent<ActionParticleSystemControl>()?.Execute();
        }
        else if (socket.Count == 0)
        {
            GoOut();
        }
    }

    private void AnswerTapsOn(SocketHandlerBase item)
    {
        if (!_tapEnds.ContainsKey(item)) _tapEnds[item] = WhenTapped(item.GetComponent<Draggable>(), Tap);
    }

    private void GoOut()
    {
        fireIsOn = false;
        logs.ForEach(log => log.StopBurning());
        foreach (ActionParticleSystemControl particles in firePsControl) particles.Revert();
        fireAudioControl.Revert();
    }

    private void BurnAll()
    {
        foreach (SocketHandlerBase item in socket.Elements) Burn(item);
    }

    private void Burn(SocketHandlerBase item)
    {
        if (RecordOf(item) is { } log) log.StartBurning();
        else if (item.GetComponent(out Draggable? draggable)) logs.Add(new Log(draggable, this));
    }

    private Log? RecordOf(SocketHandlerBase item) => logs.Find(log => log.draggable == item.GetComponent<Draggable>());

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
