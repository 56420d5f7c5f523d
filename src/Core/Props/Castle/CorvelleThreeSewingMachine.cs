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
    private Order? _order; // what the machine is sewing; null while it is free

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
        if (sewingFabricSocket.GetComponentBelow<Draggable>() is not { } fabric) return;
        if (sewingRollSocket.GetComponentBelow<Draggable>() is not { } roll) return;
        Socket? templateHolder = FindTemplateHolder(fabric.keyTag, roll.keyTag);
        if (templateHolder?.GetComponentBelow<Draggable>(includeInactive: true) is not { } dollTemplate) return;
        _order = new Order(fabric, roll, dollTemplate);
        _sewing.Begin();
    }

    private Socket? FindTemplateHolder(KeyTag? fabric, KeyTag? roll) =>
        combinations.Find(combination => combination.sewingFabricTag == fabric && combination.sewingRollTag == roll)?.spawner;

    private IEnumerator IE_Sew()
    {
        if (_order is not { } order) yield break;
        sewingSound.Execute();
        order.SetMaterialsTouchable(false);
        PuffInColorOf(order.Roll);
        yield return Wait.Seconds(SEWING_SECONDS);

        order.SetMaterialsTouchable(true); // UseUp sends them back to where they came from, and they must be touchable there
        order.Fabric.OrNone()?.UseUp(scaleDown: true);
        order.Roll.OrNone()?.UseUp(scaleDown: true);
        dollDoneSound.Execute();
        GameObject doll = Clone(order.DollTemplate.GameObject, spawningPointSocket.Transform.Position, Quaternion.Identity, Transform);
        spawningPointSocket.TryToReceive(doll.Transform);
    }

    private void PuffInColorOf(Draggable roll)
    {
        if (puffEntity.OrNone() is not { } puff) return;
        if (roll.GetComponent<DataHolderColor>() is { } thread) puff.ChangeColor(thread.GetValue(0));
        puff.Play();
    }

    /// <summary>Makes the machine free again. The work calls this when it ends, whether the doll is done or not.</summary>
    private void EndSewing()
    {
        sewingSound.Revert();
        _order?.SetMaterialsTouchable(true);
        _order = null;
    }

    /// <summary>One doll that the machine can make, and the kinds of fabric and thread that it needs for this.</summary>
    public class DollCombinations
    {
        public KeyTag sewingRollTag = null!;
        public KeyTag sewingFabricTag = null!;
        public Socket spawner = null!; // holds the template of the doll
    }

    private sealed record Order(Draggable Fabric, Draggable Roll, Draggable DollTemplate)
    {
        /// <summary>Sets whether a finger can take the fabric and the roll out of the machine.</summary>
        public void SetMaterialsTouchable(bool areTouchable)
        {
            Fabric.OrNone()?.draggableCollider.IsEnabled = areTouchable;
            Roll.OrNone()?.draggableCollider.IsEnabled = areTouchable;
        }
    }
}
