using Common.Mvc;

namespace Vorn.Model;

/// <summary>Offers the definitions through the model, for a game that has no player yet.</summary>
public sealed class DefinitionProxy(DefinitionManager definitionManager) : CustomProxy<DefinitionProxy>
{
    public DefinitionManager DefinitionManager => definitionManager;
}
