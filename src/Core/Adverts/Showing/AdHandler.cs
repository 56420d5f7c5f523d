namespace Framework.Extensions.Freemium;

/// <summary>Decides when one kind of advert is shown: banners, or full-screen adverts.</summary>
public abstract class AdHandler : Behaviour
{
    [Saved] private ShareableTag? _noAdTag; // if the family's world contains a thing with this tag, no adverts are shown

    public ShareableTag? NoAdTag { set => _noAdTag = value; }

    /// <summary>Whether adverts may be shown now.</summary>
    public virtual bool CanShow
    {
        get
        {
            if (_noAdTag == null) return true;
            return ManagerRunner.Find<SaveManager>() is not { } saves
                || !ShareableFile.ExistsWith(_noAdTag, saves.GetSharablesPath());
        }
    }
}
