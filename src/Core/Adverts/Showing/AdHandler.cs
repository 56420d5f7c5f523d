namespace Framework.Extensions.Freemium;

/// <summary>Shows adverts by a rule of its own, unless the family owns what frees the game of them.</summary>
public abstract class AdHandler : Behaviour
{
    [Saved] private ShareableTag? _noAdTag; // with none, adverts are always allowed

    public ShareableTag? NoAdTag { set => _noAdTag = value; }

    public virtual bool CanShow => _noAdTag == null
        || ManagerRunner.Find<SaveManager>() is not { } saves
        || !ShareableFile.ExistsWith(_noAdTag, saves.GetSharablesPath());
}
