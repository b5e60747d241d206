namespace Vorn.Scenic;

/// <summary>Knows what its figure can do.</summary>
public abstract class CharacterController : SceneScript
{
    /// <param name="dataSet">Holds "finishedCallback" and "randomPathHandler".</param>
    public abstract ICitizenBehaviour CreateBehaviour(ViewCitizenData citizenData, string? behaviour, ViewCustomDataSet dataSet);
}
