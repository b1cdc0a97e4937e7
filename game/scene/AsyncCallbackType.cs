/*
 * The shape of a callback without arguments whose caller can await its end.
 */
namespace Tiles;

public delegate Task AsyncCallbackType();
