/*
 * Asks the game server for the catalogue, adding no fields to the base request.
 */
namespace Halvark;

sealed class CatalogRequest : GameServerRequest;
