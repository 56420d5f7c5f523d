using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A bush whose flowers all become like the one that is stuck into it, and glow as long as that stays.</summary>
[Saved]
public class CorvelleSecondBushFlowers : Prop
{
    public SpriteRenderer[] flowers = []; // the first child of each is its glow
    public StringWithFlowerType[] flowerTypes = [];

    private Socket sock = null!;

    protected override void Start()
    {
        sock = GetRequiredComponent<Socket>();
        WhenReceived(sock, Sock_onReceivedHandlerBase);
        WhenRemoved(sock, Sock_onRemovedHandlerBase);
    }

    private void Sock_onReceivedHandlerBase(SocketHandlerBase item)
    {
        if (GetSpriteByName(item) is not { } kind) return;
        foreach (SpriteRenderer flower in flowers)
        {
            SpriteRenderer glow = GlowOf(flower);
            flower.Sprite = kind.flowertype;
            glow.Sprite = kind.flowerLight;
            glow.IsEnabled = true;
            flower.GetComponent<ActionSpriteTint>()?.Execute();
        }
    }

    private void Sock_onRemovedHandlerBase(SocketHandlerBase item)
    {
        if (GetSpriteByName(item) is null) return;
        foreach (SpriteRenderer flower in flowers)
        {
            GlowOf(flower).IsEnabled = false;
            flower.GetComponent<ActionSpriteTint>()?.Revert();
        }
    }

    private StringWithFlowerType? GetSpriteByName(SocketHandlerBase item)
    {
        string? name = item.OrNone()?.GetComponent<DataHolderString>()?.GetValue();
        return name is null ? null : Array.Find(flowerTypes, kind => kind.name == name);
    }

    private static SpriteRenderer GlowOf(SpriteRenderer flower) =>
        flower.Transform.GetChild(0).GetRequiredComponent<SpriteRenderer>();

    /// <summary>A kind of flower, by the word that one to carry has with it.</summary>
    [Saved]
    public class StringWithFlowerType
    {
        public string name = "";
        public Sprite? flowertype;
        public Sprite? flowerLight;
    }
}
