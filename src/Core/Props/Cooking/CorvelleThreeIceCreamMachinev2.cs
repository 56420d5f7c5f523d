using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Drops a scoop of ice into a cone, which nobody can take away meanwhile.</summary>
public sealed class CorvelleThreeIceCreamMachinev2 : FlavourMachine
{
    public ActionSpriteTint actionSpriteTinter = null!;
    public SimpleSpawner simpleSpawner = null!;
    public Clickable? readyButton; // not read

    protected override void Start()
    {
        base.Start();
        SetConeFree(true); // it was left in mid-scoop
    }

    public void DisableBoxCollider() => SetConeFree(false);

    public void SetupIcecream()
    {
        if (Cone is { } cone && cone.GetComponentBelow<Socket>(includeInactive: true) is { } inside) AddScoop(cone, inside);
        SetConeFree(true);
    }

    private void AddScoop(FoodItem cone, Socket inside)
    {
        GameObject? before = simpleSpawner.LastSpawned;
        simpleSpawner.SpawnItem();
        if (simpleSpawner.LastSpawned is not { } scoop || scoop == before) return; // too soon: it still names the one before
        if (scoop.GetComponent<SocketHandlerBase>() is not { } handler) return;

        if (handler.GetComponentBelow<SpriteRenderer>() is { } picture)
        {
            actionSpriteTinter.SetTarget(picture.Transform);
            actionSpriteTinter.SetExecuteColor(Flavour);
            actionSpriteTinter.Execute();
            actionSpriteTinter.SetTarget(null);
        }
        inside.HoldMe(scoop);
        cone.IsEnabled = false; // first the ice
    }

    private void SetConeFree(bool isFree) => Cone?.GetComponent<Draggable>()?.draggableCollider.IsEnabled = isFree;
}
