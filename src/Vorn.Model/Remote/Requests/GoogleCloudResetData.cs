/*
 * Asks for a reset by its path alone, with no keyed values.
 */
namespace Vorn.Model;

public sealed class GoogleCloudResetData : IRequestData
{
    public string Uri => "/google/reset";
}
