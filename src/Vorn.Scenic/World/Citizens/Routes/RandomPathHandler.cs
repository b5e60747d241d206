namespace Vorn.Scenic;

/// <summary>Tells a walker at the end of a path how to go on.</summary>
/// <returns>None when there is no way on.</returns>
public delegate NavigationMapPath? RandomPathHandler(
    NavigationMapPath path, NavigationMapStreet.Node lastNode, NavigationMapStreet.Node secondLastNode);
