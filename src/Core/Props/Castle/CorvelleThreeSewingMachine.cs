using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A sewing machine that makes a doll from a fabric and a roll of thread. Which doll it makes depends on both.</summary>
public class CorvelleThreeSewingMachine : Prop
{
    private const float SEWING_SECONDS = 3;

    public List<DollCombinations> combinations = [];
    public Socket sewingFabricSocket = null!;
    public Socket sewingRollSocket = null!;
    public Socket spawningPointSocket = null!; // where the finished doll appears
    public ActionAudioControl sewingSound = null!;
    public ActionAudioControl dollDoneSound = null!;
    public Clickable sewingMachineClickable = null!;
    public ParticleSystemEntity? puffEntity; // a puff in the colour of the thread

    private Work _sewing = null!;
    // What the machine is sewing, and the template of the doll that it makes of them.
    private Draggable? _fabric;
    private Draggable? _roll;
    private Draggable? _dollTemplate;

    protected override void Start()
    {
        _sewing = new(this, IE_Sew, EndSewing);
        WhenTapped(sewingMachineClickable, TryToSew);
        WhenReceived(sewingFabricSocket, _ => TryToSew());
        WhenReceived(sewingRollSocket, _ => TryToSew());
        // While the machine sews, a new fabric or roll would push out the one that is being sewn.
        TakesOnlyWhile(sewingFabricSocket, IsFree);
        TakesOnlyWhile(sewingRollSocket, IsFree);
        TryToSew();
    }

    private bool IsFree() => !_sewing.IsOn;

    private void TryToSew()
    {
        if (_sewing.IsOn) return;
        _fabric = sewingFabricSocket.GetComponentBelow<Draggable>();
        _roll = sewingRollSocket.GetComponentBelow<Draggable>();
        if (_fabric is null || _roll is null) return;
        _dollTemplate = FindTemplateHolder(_fabric.keyTag, _roll.keyTag)?.GetComponentBelow<Draggable>(includeInactive: true);
        if (_dollTemplate is not null) _sewing.Begin();
    }

    private Socket? FindTemplateHolder(KeyTag? fabric, KeyTag? roll) =>
        combinations.Find(combination => combination.sewingFabricTag == fabric && combination.sewingRollTag == roll)?.spawner;

    private IEnumerator IE_Sew()
    {
        sewingSound.Execute();
        SetMaterialsTouchable(false);
        PuffInColorOfThread();
        yield return Wait.Seconds(SEWING_SECONDS);

        SetMaterialsTouchable(true); // they grow back where they came from, and must be touchable there
        _fabric.OrNone()?.UseUp(scaleDown: true);
        _roll.OrNone()?.UseUp(scaleDown: true);
        dollDoneSound.Execute();
        GameObject doll = Clone(_dollTemplate!.GameObject, spawningPointSocket.Transform.Position, Quaternion.Identity, Transform);
        spawningPointSocket.TryToReceive(doll.Transform);
    }

    private void PuffInColorOfThread()
    {
        if (puffEntity.OrNone() is not { } puff) return;
        if (_roll!.GetComponent<DataHolderColor>() is { } thread) puff.ChangeColor(thread.GetValue(0));
        puff.Play();
    }

    private void EndSewing()
    {
        sewingSound.Revert();
        SetMaterialsTouchable(true);
        _fabric = null;
        _roll = null;
        _dollTemplate = null;
    }

    /// <summary>Sets whether a finger can take out the fabric and the roll.</summary>
    private void SetMaterialsTouchable(bool areTouchable)
    {
        _fabric.OrNone()?.draggableCollider.IsEnabled = areTouchable;
        _roll.OrNone()?.draggableCollider.IsEnabled = areTouchable;
    }

    /// <summary>Says which doll the machine makes of one kind of fabric and one kind of thread.</summary>
    public class DollCombinations
    {
        public KeyTag sewingRollTag = null!;
        public KeyTag sewingFabricTag = null!;
        public Socket spawner = null!; // holds the template of the doll
    }
}
