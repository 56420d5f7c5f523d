using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>It sews a doll of a fabric and a roll of thread; each two of them make another one.</summary>
public class CorvelleThreeSewingMachine : Prop
{
    private const float SEWS_FOR = 3; // seconds

    public List<DollCombinations> combinations = [];
    public Socket sewingFabricSocket = null!;
    public Socket sewingRollSocket = null!;
    public Socket spawningPointSocket = null!;
    public ActionAudioControl sewingSound = null!;
    public ActionAudioControl dollDoneSound = null!;
    public Clickable sewingMachineClickable = null!;
    public ParticleSystemEntity? puffEntity; // it puffs in the colour of the thread

    private Work _sewing = null!;
    private Draggable? _fabric;
    private Draggable? _roll;
    private Draggable? _doll;

    protected override void Start()
    {
        _sewing = new(this, IE_Sew, Rest);
        WhenTapped(sewingMachineClickable, TryToSew);
        WhenReceived(sewingFabricSocket, _ => TryToSew());
        WhenReceived(sewingRollSocket, _ => TryToSew());
        TakesOnlyWhile(sewingFabricSocket, IsFree);
        TakesOnlyWhile(sewingRollSocket, IsFree);
        TryToSew();
    }

    // While it sews, another would push out what is being sewn.
    private bool IsFree() => !_sewing.IsOn;

    private void TryToSew()
    {
        if (_sewing.IsOn) return;
        _fabric = sewingFabricSocket.GetComponentBelow<Draggable>();
        _roll = sewingRollSocket.GetComponentBelow<Draggable>();
        if (_fabric is null || _roll is null) return;
        _doll = FindSpawner(_fabric.keyTag, _roll.keyTag)?.GetComponentBelow<Draggable>(includeInactive: true);
        if (_doll is not null) _sewing.Begin(); // of what makes nothing, nothing is kept either
    }

    private Socket? FindSpawner(KeyTag? fabric, KeyTag? roll) =>
        combinations.Find(known => known.sewingFabricTag == fabric && known.sewingRollTag == roll)?.spawner;

    private IEnumerator IE_Sew()
    {
        sewingSound.Execute();
        SetLoose(false);
        if (puffEntity.OrNone() is { } puff)
        {
            if (_roll!.GetComponent<DataHolderColor>() is { } thread) puff.ChangeColor(thread.GetValue(0));
            puff.Play();
        }
        yield return Wait.Seconds(SEWS_FOR);

        SetLoose(true); // they grow back, to be used again
        _fabric.OrNone()?.UseUp(scaleDown: true);
        _roll.OrNone()?.UseUp(scaleDown: true);
        dollDoneSound.Execute();
        GameObject doll = Clone(_doll!.GameObject, spawningPointSocket.Transform.Position, Quaternion.Identity, Transform);
        spawningPointSocket.TryToReceive(doll.Transform);
    }

    private void Rest()
    {
        sewingSound.Revert();
        SetLoose(true);
        _fabric = null;
        _roll = null;
        _doll = null;
    }

    private void SetLoose(bool areLoose)
    {
        _fabric.OrNone()?.draggableCollider.IsEnabled = areLoose;
        _roll.OrNone()?.draggableCollider.IsEnabled = areLoose;
    }

    /// <summary>What becomes of one fabric and one thread.</summary>
    public class DollCombinations
    {
        public KeyTag sewingRollTag = null!;
        public KeyTag sewingFabricTag = null!;
        public Socket spawner = null!; // holds the doll that is copied
    }
}
