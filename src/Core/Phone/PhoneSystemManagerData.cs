namespace Framework.Core;

/// <summary>The tasks that this game brings to the toy phone, such as its vehicles and small games.</summary>
public class PhoneSystemManagerData : DataAsset
{
    public PhoneTaskInfo[] tasks = [];
}
