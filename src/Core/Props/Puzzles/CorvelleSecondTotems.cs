using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Totems that take the next colour at each tap. Once all show the same one, they give a thing that waits for it, in that
/// colour.
/// </summary>
[Saved]
public class CorvelleSecondTotems : Prop
{
    public List<Color> allColors = [];
    public List<TotemIndex> totems = [];
    public Socket spawningPoint = null!; // where a finished thing lies
    public Socket spawner = null!; // where the others wait

    protected override void Start()
    {
        foreach (TotemIndex totem in totems)
        {
            if (totem?.clickable.OrNone() is not { } clickable) continue;
            clickable.Shine(allColors[totem.index]);
            WhenTapped(clickable, () => Clickable_onPointerTap(clickable));
        }
    }

    public TotemIndex? GetTotem(Clickable clickable) => totems.Find(totem => totem.clickable == clickable);

    /// <summary>Goes by the place in the list, so that a colour which stands there twice is two.</summary>
    public bool CheckIfSameColor() => totems.TrueForAll(totem => totem.index == totems[0].index);

    private void Clickable_onPointerTap(Clickable clickable)
    {
        if (GetTotem(clickable) is not { } totem) return;
        totem.index = (totem.index + 1) % allColors.Count;
        Color colour = allColors[totem.index];
        clickable.Shine(colour);
        if (CheckIfSameColor() && spawner.GetComponentBelow<SocketHandlerBase>() is { } item) Give(item, colour);
    }

    private void Give(SocketHandlerBase item, Color colour)
    {
        if (!spawner.TryToRemove(item, drop: false)) return;
        item.SetParent(spawningPoint);
        spawningPoint.TryToReceive(item);
        foreach (ActionSpriteTint tint in item.GetComponentsBelow<ActionSpriteTint>(includeInactive: true))
        {
            tint.SetExecuteColor(colour);
            tint.Execute();
        }
        item.GetComponent<DataHolderColor>()?.SetValue(colour, 0, add: true);
        item.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>One of them, and which of the colours it shows.</summary>
    [Saved]
    public class TotemIndex
    {
        public Clickable clickable = null!;
        public int index;
    }
}
