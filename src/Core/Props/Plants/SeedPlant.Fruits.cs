namespace Framework.Extensions;

// The fruits of a plant. When a child picks one, another grows there a while later.
public partial class SeedPlant
{
    private readonly Dictionary<Draggable, Action> _stopListeningToFruit = []; // for each fruit that hangs on the plant

    private Transform FruitParent => Transform.GetChild(0);

    public virtual void CreateFruits(IReadOnlyList<SeedBase.FruitSetup> positions)
    {
        if (fruit == null) return;
        foreach (SeedBase.FruitSetup position in positions) CreateFruit(position);
    }

    public virtual void CreateFruit(SeedBase.FruitSetup position)
    {
        if (fruit == null) return;
        fruit.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false);

        // The copy has to hang there from the start, since it then notes where it belongs.
        Vector3 worldPosition = FruitParent.ToWorld(position.fruitPosition.WithZ(0));
        GameObject copy = Clone(fruit, worldPosition, FruitParent.Rotation, FruitParent);
        copy.Transform.LocalAngle = position.fruitRotation;
        copy.Transform.LocalScale = position.fruitMaxScale.WithZ(0);
        copy.GetComponent<Rigidbody2D>()?.IsSimulated = true;
        if (copy.GetComponent(out Draggable? hanging))
        {
            hanging.ignoreGravity = true;
            hanging.destroyForever = true;
            ListenToFruit(hanging);
        }
        else
        {
            Debug.LogWarning($"{GetType().Name} no draggable on fruit from plant: {Name}", this);
        }
        copy.IsActiveSelf = true;
        EventPair.Raise(OnFruitCreated, FruitCreated);
    }

    /// <summary>Lets one fruit grow again: the one that was picked last.</summary>
    public virtual void CreateFruitInvoke()
    {
        if (queuedPositions.Count == 0) return;
        SeedBase.FruitSetup last = queuedPositions[^1];
        queuedPositions.RemoveAt(queuedPositions.Count - 1);
        CreateFruit(last);
    }

    private void ListenToFruit(Draggable hanging)
    {
        if (_stopListeningToFruit.ContainsKey(hanging)) return;

        // The position is noted when a finger comes down. Once the fruit moves, it hangs there no longer.
        var position = new SeedBase.FruitSetup();
        void NotePosition(DownInputData press) => position = SeedBase.FruitSetup.Of(hanging.Transform);
        void Pick(DragInputData drag) => Fruit_OnPicked(hanging, position);
        hanging.onPointerDown += NotePosition;
        hanging.onPointerMoved += Pick;
        _stopListeningToFruit[hanging] = WhenGone(() =>
        {
            hanging.onPointerDown -= NotePosition;
            hanging.onPointerMoved -= Pick;
        });
    }

    private void ForgetFruit(Draggable hanging)
    {
        if (_stopListeningToFruit.Remove(hanging, out Action? stopListening)) stopListening();
    }

    private void Fruit_OnPicked(Draggable picked, SeedBase.FruitSetup position)
    {
        ForgetFruit(picked);
        picked.ignoreGravity = false;
        picked.GetComponent<Seed>()?.RemoveDestroyListener();
        queuedPositions.Add(position);
        CallLater(nameof(CreateFruitInvoke), generateItemsInterval);
        EventPair.Raise(OnFruitRemoved, FruitRemoved);
    }
}
