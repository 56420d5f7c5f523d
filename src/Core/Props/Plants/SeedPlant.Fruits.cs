namespace Framework.Extensions;

// What hangs on it. Each fruit that a child picks leaves a place, where the next one grows.
public partial class SeedPlant
{
    private readonly Dictionary<Draggable, Action> _forgetFruit = [];

    private Transform FruitParent => Transform.GetChild(0);

    public virtual void CreateFruits(IReadOnlyList<SeedBase.FruitSetup> places)
    {
        if (fruit == null) return;
        foreach (SeedBase.FruitSetup place in places) CreateFruit(place);
    }

    public virtual void CreateFruit(SeedBase.FruitSetup place)
    {
        if (fruit == null) return;
        fruit.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false);

        // In its place before it wakes, for it remembers where that was.
        GameObject copy = Clone(fruit, FruitParent.ToWorld(place.fruitPosition.WithZ(0)), FruitParent.Rotation, FruitParent);
        copy.Transform.LocalAngle = place.fruitRotation;
        copy.Transform.LocalScale = place.fruitMaxScale.WithZ(0);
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
        OnFruitCreated?.Invoke();
        FruitCreated?.Invoke();
    }

    /// <summary>The fruit that was picked last is the first to be back.</summary>
    public virtual void CreateFruitInvoke()
    {
        if (queuedPositions is not [.., var last]) return;
        queuedPositions.RemoveAt(queuedPositions.Count - 1);
        CreateFruit(last);
    }

    private void ListenToFruit(Draggable hanging)
    {
        if (_forgetFruit.ContainsKey(hanging)) return;

        // Once it moves, it has left its place.
        var place = new SeedBase.FruitSetup();
        void Press(DownInputData press) => place = SeedBase.FruitSetup.Of(hanging.Transform);
        void Pick(DragInputData drag) => Fruit_OnPicked(hanging, place);
        hanging.onPointerDown += Press;
        hanging.onPointerMoved += Pick;
        _forgetFruit[hanging] = WhenGone(() =>
        {
            hanging.onPointerDown -= Press;
            hanging.onPointerMoved -= Pick;
        });
    }

    private void ForgetFruit(Draggable hanging)
    {
        if (_forgetFruit.Remove(hanging, out Action? forget)) forget();
    }

    private void Fruit_OnPicked(Draggable picked, SeedBase.FruitSetup place)
    {
        ForgetFruit(picked);
        picked.ignoreGravity = false;
        picked.GetComponent<Seed>()?.RemoveDestroyListener();
        queuedPositions.Add(place);
        CallLater(nameof(CreateFruitInvoke), generateItemsInterval);
        OnFruitRemoved?.Invoke();
        FruitRemoved?.Invoke();
    }
}
