namespace Framework.Core;

/// <summary>What this game's phone brings along.</summary>
public class PhoneSystemManagerData : DataAsset
{
    public PhoneTaskInfo[] tasks = [];
}
